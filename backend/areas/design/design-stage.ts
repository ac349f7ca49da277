import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, no, ok } from '../../area.ts';
import { day, moment } from '../../dates.ts';
import { seedLead } from '../../seed/leads.ts';
import { changeLead, findLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import { seedVisitFiles } from '../site-visit/site-visits.ts';
import { addProject } from './design-projects.ts';

/** All that the design form has to contain before a booking. */
export const QUOTED: Partial<LeadInfo> = {
  FINISH_TYPE: 'Acrylic',
  BOOKING_AMOUNT: 385000,
  INSTALLATION_AMOUNT: 18000,
  TOTAL_SITE_VALUE: 403000,
  ADVANCE_AMOUNT_COLLECTED_YN: 'YES',
  ADVANCE_AMOUNT_RECEIVED: 50000,
  CANSHOWRECEIPT: 'YES',
};

const BACK_FROM_DC = { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER', LAST_UPDATED_BY: 'P1016' };

/** What each step changes on the lead, by its activity. */
const DC_STEPS = {
  DC_VALIDATION: {
    OWNER: 'DC',
    OWNER_GROUP: 'DC',
    SUBMISSION_TYPE: 'Normal Order',
    REMARKS: 'Please check the corner unit and the chimney duct.',
  },
  DC_APPROVED: BACK_FROM_DC,
  DC_REFER_BACK: { ...BACK_FROM_DC, DC_REFERBACK_REMARKS: 'The hob is too close to the sink.' },
  QUERIES: BACK_FROM_DC,
  BY_PASS_DC: {},
};

export interface DesignLead extends Partial<LeadInfo> {
  design?: 'finalized' | 'draft' | 'none';
  /** The steps with the design centre, oldest first. */
  dcSteps?: (keyof typeof DC_STEPS)[];
}

/** Adds a lead of P1001 in the design stage: by default with a finalized design and an empty form. */
export function seedDesignLead(
  store: Store,
  { design = 'finalized', dcSteps = [], ...fields }: DesignLead = {},
): LeadInfo {
  const lead = seedLead(store, {
    CURRENT_STAGE: 'DESIGN',
    PROJECT_TYPE: 'Modular Kitchen',
    KITCHEN_SIZE: '',
    ...fields,
  });
  if (design !== 'none') addProject(store, lead, { isFinalized: design === 'finalized' });
  for (const LAST_UPDATE_ACTIVITY of dcSteps) {
    changeLead(store, store.users[0]!, lead.SITE_ID, {
      ...DC_STEPS[LAST_UPDATE_ACTIVITY],
      ...(LAST_UPDATE_ACTIVITY === 'DC_VALIDATION' && { RECEIVED_DATE_TIME: moment(-1) }),
      KITCHEN_READY_DATE: day(45),
      LAST_UPDATE_ACTIVITY,
    });
  }
  return { ...lead };
}

const FILLED = { ...QUOTED, KITCHEN_SIZE: '120' };
const SMALL = {
  PROJECT_TYPE: 'Small Order',
  ADVANCE_AMOUNT_COLLECTED_YN: 'NO',
  BOOKING_AMOUNT: 24000,
  INSTALLATION_AMOUNT: 1500,
  TOTAL_SITE_VALUE: 25500,
};

/** The sample leads, in the order in which their list shows them. */
const SAMPLES: DesignLead[] = [
  FILLED,
  {},
  { design: 'draft' },
  { ...FILLED, dcSteps: ['DC_VALIDATION'] },
  { ...FILLED, dcSteps: ['DC_VALIDATION', 'DC_APPROVED'] },
  { ...FILLED, dcSteps: ['DC_VALIDATION', 'DC_REFER_BACK'] },
  { ...FILLED, dcSteps: ['DC_VALIDATION', 'QUERIES'] },
  { ...FILLED, dcSteps: ['BY_PASS_DC'] },
  { ...SMALL, design: 'none' },
  { ...SMALL, design: 'draft' },
];

export const designStage: Area = {
  leadServices: {
    VERIFY_FINALIZED_PROJECT: ({ store, body }) => {
      const { SITE_ID, PROJECT_ID } = body as LeadInfo;
      return PROJECT_ID && findLead(store, SITE_ID)?.PROJECT_ID === PROJECT_ID
        ? ok('Finalized project verified')
        : no('This is not the finalized project of the site');
    },
  },

  seed(store) {
    for (const sample of SAMPLES.toReversed()) seedVisitFiles(store, seedDesignLead(store, sample));
  },
};
