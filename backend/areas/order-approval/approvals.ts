import { BRAND } from '../../../src/services/records/design/design-project.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, ok } from '../../area.ts';
import { day } from '../../dates.ts';
import { seedLead } from '../../seed/leads.ts';
import { changeLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import { addProject } from '../design/design-projects.ts';

export const WITH_DESIGNER = { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER', LAST_UPDATE_ACTIVITY: 'QUERIES' };

/** Adds a lead of P1001 in the D&O approval. Its design is locked, unless the designer has the lead. */
export function seedApproval(store: Store, given: Partial<LeadInfo> = {}) {
  const lead = seedLead(store, {
    CURRENT_STAGE: 'D&O_APPROVAL',
    PROJECT_TYPE: 'Modular Kitchen',
    SOURCE_OF_LEAD: 'Walk-in',
    KITCHEN_READY_DATE: day(40),
    KITCHEN_READY_DATE_FORMATED: day(40),
    FOLLOWUP_DATE: day(2),
    FOLLOWUP_DATE_FORMATED: day(2),
    ...given,
  });
  const design = addProject(store, lead, { isFinalized: true, isLocked: lead.OWNER_GROUP !== 'DESIGNER' });
  return { lead: { ...lead }, design };
}

/** The sample leads, in the order in which their list shows them. */
const SAMPLES: Partial<LeadInfo>[] = [
  {},
  { PROJECT_TYPE: 'Small Order', BOOKING_AMOUNT: 31000, INSTALLATION_AMOUNT: 2000, TOTAL_SITE_VALUE: 33000 },
  { SOURCE_OF_LEAD: 'A-ID / A-ID Lead', AID_ARCHITECT_NAME: 'Meera Kapoor', AID_TESSRAPRO_ID: '' },
  {
    SOURCE_OF_LEAD: BRAND,
    LOG_ZOREZ_ORDER_FLAG: 0,
    ZOREZ_UNIT_TYPE: '2 BHK',
    ZOREZ_MRP: 412000,
    ZOREZ_SO_DISCOUNT: 0,
    ZOREZ_SO_FINAL_AMOUNT: '',
  },
  WITH_DESIGNER,
];

export const approvals: Area = {
  masterLists: { COLLECTION_TYPE: ['Essential', 'Contemporary', 'Classic', 'Luxury'] },

  leadServices: {
    UPDATE_AID_DETAILS: ({ store, user, body }) => {
      const { SITE_ID, AID_ARCHITECT_NAME, AID_TESSRAPRO_ID } = body as LeadInfo;
      changeLead(store, user, SITE_ID, { AID_ARCHITECT_NAME, AID_TESSRAPRO_ID });
      return ok('AID details updated');
    },

    UPDATE_SENT_TO_PLANNING_TEAM: ({ store, user, body }) => {
      changeLead(store, user, (body as LeadInfo).SITE_ID, { SENT_TO_PLANNING_TEAM: 1 });
      return ok('Sent to the planning team');
    },
  },

  seed(store) {
    for (const sample of SAMPLES.toReversed()) seedApproval(store, sample);
  },
};
