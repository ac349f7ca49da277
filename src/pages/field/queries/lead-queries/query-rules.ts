import type { LeadInfo } from '@services/records/leads/lead';
import type { HistoryByStage } from '@services/records/leads/site-history';
import { designerOf, type Holder } from '@services/records/leads/workflow-record';
import { DESIGNERS, groupOf, isOneOf } from '@services/session/designations';

export interface Team {
  group: 'DC' | 'D&O' | 'TC' | 'OL';
  /** As the questions name it. */
  label: string;
  /** Where the history tells to which member a desk has given the lead. */
  historyStage?: string;
}

/** Who must answer, by the screen that opened the thread. From any other it can only be read. */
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

/** A query goes back to the member who had the lead last; the D&O approval's own goes to the designer. */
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

/** A thread has two sides: the designers, and everybody else. */
export const isOwnSide = (viewer: string, addressee: string | undefined) =>
  isOneOf(viewer, DESIGNERS) !== isOneOf(addressee, DESIGNERS);

/**
 * Once a kitchen is booked and sent on, its design is locked when the designer gives the lead away, and else unlocked.
 * The check during the booking stage locks nothing.
 */
export function lockChange(lead: LeadInfo, isLocked: unknown): 'lock' | 'unlock' | undefined {
  const mustBeLocked = lead.OWNER_GROUP === 'DESIGNER';
  if (['DESIGN', 'BOOK_KITCHEN'].includes(lead.CURRENT_STAGE) || mustBeLocked === !!Number(isLocked))
    return undefined;
  return mustBeLocked ? 'lock' : 'unlock';
}
