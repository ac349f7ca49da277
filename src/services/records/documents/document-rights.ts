import { BRAND_DESIGNERS, isOneOf, SUPERVISORS } from '../../session/designations';
import type { LeadInfo } from '../leads/lead';

export interface Viewer {
  DESIGNATION(): string;
  ISADMIN(): boolean;
  ISDNO(): boolean;
}

/** Who may add and delete documents while the lead is still in lead capture. */
const EARLY_FILERS = [...BRAND_DESIGNERS, 'RM'];
const ADMIN_ONLY_STAGES = ['ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE'];

/** Whether the lead is in the user's hands at its current stage. */
export function holdsLead({ CURRENT_STAGE, OWNER_GROUP }: LeadInfo, user: Viewer): boolean {
  if (user.ISADMIN()) return true;
  if (ADMIN_ONLY_STAGES.includes(CURRENT_STAGE)) return false;
  return OWNER_GROUP === 'RM' || (OWNER_GROUP === 'DESIGNER' && user.DESIGNATION().includes('DESIGNER'));
}

/** Whether the user may only look at designs and documents. */
export const onlyOversees = (user: Viewer) => user.ISDNO() || isOneOf(user.DESIGNATION(), SUPERVISORS);

/** Whether the user may add and delete documents. Before the lead is loaded, nobody may. */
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
