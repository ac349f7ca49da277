import type { LeadInfo } from '../leads/lead';

/** A site on a desk. Its detail screen works on this row, and never loads the lead. */
export interface DeskSiteRow extends LeadInfo {
  /** The designer's. */
  FIRST_NAME?: string;
  LAST_NAME?: string;
  STORE_NAME?: string;
  VERTICAL?: string;
}

export interface DeskUser {
  USERNAME: string;
  FIRST_NAME?: string;
  LAST_NAME?: string;
}

export const personName = ({ FIRST_NAME, LAST_NAME }: Omit<DeskUser, 'USERNAME'>) =>
  `${FIRST_NAME ?? ''} ${LAST_NAME ?? ''}`;

/** The reply that names a desk's members. */
export type DeskUsers = { MASTER?: DeskUser[] } | null;
