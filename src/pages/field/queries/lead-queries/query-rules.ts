import type { LeadInfo } from '@services/records/leads/lead';
import type { HistoryByStage } from '@services/records/leads/site-history';
import { designerOf, type Holder } from '@services/records/leads/workflow-record';
import { DESIGNERS, groupOf, isOneOf } from '@services/session/designations';

export interface Team {
  group: 'DC' | 'D&O' | 'TC' | 'OL';
  /** The name of the team in questions to the user. */
  label: string;
  /** The stage in whose history a desk records which member has the lead. */
  historyStage?: string;
}

/** The team that must answer, by the screen that opened the thread. From others it can only be read. */
export const TEAMS: Partial<Record<string, Team>> = {
  design: { group: 'DC', label: 'DC team', historyStage: 'DESIGN' },
  doapproval: { group: 'D&O', label: 'D&O' },
  bookKitchen: { group: 'TC', label: 'Ho Tech Check team', historyStage: 'BOOK_KITCHEN' },
  hoTechCheck: { group: 'TC', label: 'Ho Tech Check team', historyStage: 'HO_TECH_CHECK' },
  orderlogging: { group: 'OL', label: 'Order Logging team', historyStage: 'ORDER_LOGGING' },
};

export interface Target {
  holder: Holder;
  label: string;
}

/** Whom a query goes to: the last member of the team who had the lead. One from D&O goes to the designer. */
export function targetOf(team: Team, lead: LeadInfo, history: HistoryByStage, isDno: boolean): Target {
  const { group, label, historyStage = '' } = team;
  if (group === 'D&O' && isDno) return { holder: designerOf(lead), label: 'designer' };
  const member = history[historyStage]?.findLast(
    (row) => row?.LAST_UPDATE_ACTIVITY === `${group}_RE-ASSIGNMENT`,
  )?.OWNER;
  return { holder: { OWNER: member || group, OWNER_GROUP: group }, label };
}

const CLOSED_TO_ADMINS = ['DC', 'OL', 'DNO', 'D&O'];

export function mayWrite(designation: string, isAdmin: boolean, ownerGroup: string | undefined): boolean {
  if (isAdmin) return !isOneOf(ownerGroup, CLOSED_TO_ADMINS);
  return designation === ownerGroup || groupOf(designation) === ownerGroup;
}

/** Whether the viewer's side wrote a query. There are two sides: the designers, and everybody else. */
export const isOwnSide = (viewer: string, addressee: string | undefined) =>
  isOneOf(viewer, DESIGNERS) !== isOneOf(addressee, DESIGNERS);

/**
 * Whether a hand-over must lock or unlock the design. After the booking stage, it is locked when the designer
 * gives the lead away, and unlocked otherwise. Until then, its lock stays as it is.
 */
export function lockChange(lead: LeadInfo, isLocked: unknown): 'lock' | 'unlock' | undefined {
  const mustBeLocked = lead.OWNER_GROUP === 'DESIGNER';
  if (['DESIGN', 'BOOK_KITCHEN'].includes(lead.CURRENT_STAGE) || mustBeLocked === !!Number(isLocked))
    return undefined;
  return mustBeLocked ? 'lock' : 'unlock';
}
