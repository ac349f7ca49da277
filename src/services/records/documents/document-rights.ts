import { BRAND_DESIGNERS, isOneOf, SUPERVISORS } from '../../session/designations';
import type { LeadInfo } from '../leads/lead';

export interface Viewer {
  DESIGNATION(): string;
  ISADMIN(): boolean;
  ISDNO(): boolean;
}

/** These file documents while the lead is still being created. */
const EARLY_FILERS = [...BRAND_DESIGNERS, 'RM'];
const ADMIN_ONLY_STAGES = ['ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE'];

/** The user holds the lead at its current stage. */
export function holdsLead({ CURRENT_STAGE, OWNER_GROUP }: LeadInfo, user: Viewer): boolean {
  if (user.ISADMIN()) return true;
  if (ADMIN_ONLY_STAGES.includes(CURRENT_STAGE)) return false;
  return OWNER_GROUP === 'RM' || (OWNER_GROUP === 'DESIGNER' && user.DESIGNATION().includes('DESIGNER'));
}

/** They look at designs and documents, and leave them as they are. */
export const onlyOversees = (user: Viewer) => user.ISDNO() || isOneOf(user.DESIGNATION(), SUPERVISORS);

/** Nobody may do anything before the lead is there. */
export function documentRights(lead: LeadInfo | undefined, user: Viewer) {
  if (!lead || onlyOversees(user)) return { mayAdd: false, mayDelete: false };
  const stage = lead.CURRENT_STAGE;
  if (stage === 'LEAD_CREATION') {
    const filesEarly = EARLY_FILERS.includes(user.DESIGNATION());
    return { mayAdd: filesEarly && holdsLead(lead, user), mayDelete: filesEarly };
  }
  return {
    mayAdd: stage !== 'SITE_VISIT' && holdsLead(lead, user),
    mayDelete: stage === 'DESIGN' || stage === 'BOOK_KITCHEN',
  };
}
