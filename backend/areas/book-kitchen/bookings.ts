import type { PaymentKind } from '../../../src/services/records/book-kitchen/payment-details.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, ok } from '../../area.ts';
import { day, stamp } from '../../dates.ts';
import { seedDocument } from '../../seed/comments.ts';
import { seedLead } from '../../seed/leads.ts';
import { seedFile } from '../../seed/pictures.ts';
import { changeLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import { addProject } from '../design/design-projects.ts';
import { seedPayment } from './payment-details.ts';

const WITH_DESIGNER = { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER' };

/** What each step changes on the lead, by its activity. */
const STEPS = {
  PROJECT_TYPE_CONFIRMED: {},
  FINISH_TYPE_CONFIRMED: {},
  SITE_CHECK_CONFIRM_BY_SUPERVISOR: { TECH_SITE_CHECK_DATE: `${day(-1)} 11:30:00` },
  HO_TECHCHECK_REQUEST: { OWNER: 'TC', OWNER_GROUP: 'TC' },
  HO_TECHCHECK_REQUEST_APPROVED: WITH_DESIGNER,
  HO_TECHCHECK_REQUEST_REJECTED: {
    ...WITH_DESIGNER,
    HO_TECH_REJECTED_REASON: 'The sink unit covers the gas point.',
  },
  QUERIES: WITH_DESIGNER,
  BY_PASS_HO_TECH_CHECK: {},
};

export interface Booking extends Partial<LeadInfo> {
  /** The steps that are done since the booking, oldest first. */
  steps?: (keyof typeof STEPS)[];
  paid?: PaymentKind[];
  hasDrawing?: boolean;
  hasDesign?: boolean;
}

export function seedSupervisorsDrawing(
  store: Store,
  lead: LeadInfo,
  COMMNENTED_BY_DESIGNATION = 'SUPERVISOR',
): void {
  seedDocument(store, lead, 'RORI_DRAWING', {
    COMMNENTED_BY_DESIGNATION,
    ATTACHMENT_URL: [seedFile(store, lead, 'floor-plan')],
    CREATE_TIMESTAMP: stamp(-1),
  });
}

/** Adds a lead of P1001: by default a newly booked one, with a finalized design. */
export function seedBooking(
  store: Store,
  { steps = [], paid = [], hasDrawing, hasDesign = true, ...fields }: Booking = {},
): LeadInfo {
  const lead = seedLead(store, { CURRENT_STAGE: 'BOOK_KITCHEN', PROJECT_TYPE: 'Modular Kitchen', ...fields });
  if (hasDesign) addProject(store, lead, { isFinalized: true });
  for (const LAST_UPDATE_ACTIVITY of steps)
    changeLead(store, store.users[0]!, lead.SITE_ID, {
      ...STEPS[LAST_UPDATE_ACTIVITY],
      LAST_UPDATE_ACTIVITY,
    });
  for (const kind of paid) seedPayment(store, lead, kind);
  if (hasDrawing) seedSupervisorsDrawing(store, lead);
  return { ...lead };
}

const DATED = {
  KITCHEN_READY_DATE: day(45),
  KITCHEN_READY_DATE_FORMATED: day(45),
  FOLLOWUP_DATE: day(3),
  FOLLOWUP_DATE_FORMATED: day(3),
};

export const READY_TO_SEND: Booking = {
  ...DATED,
  TYPE_OF_ORDER: 'Standard',
  TYPE_OF_CATALOUGE: 'Premium',
  SCHEME_1: 'Festive Offer',
  steps: ['PROJECT_TYPE_CONFIRMED', 'FINISH_TYPE_CONFIRMED', 'SITE_CHECK_CONFIRM_BY_SUPERVISOR'],
  hasDrawing: true,
};

export const APPROVED_BY_TECH_CHECK: Booking = {
  ...DATED,
  CURRENT_STAGE: 'HO_TECH_CHECK',
  steps: ['HO_TECHCHECK_REQUEST_APPROVED'],
};

/** The sample leads, in the order in which their lists show them. */
const SAMPLES: Booking[] = [
  {},
  READY_TO_SEND,
  { PROJECT_TYPE: 'Small Order', BOOKING_AMOUNT: 24000, INSTALLATION_AMOUNT: 1500, TOTAL_SITE_VALUE: 25500 },
  { steps: ['HO_TECHCHECK_REQUEST', 'HO_TECHCHECK_REQUEST_APPROVED'] },
  { steps: ['BY_PASS_HO_TECH_CHECK'] },
  { steps: ['HO_TECHCHECK_REQUEST', 'QUERIES'] },
  { steps: ['HO_TECHCHECK_REQUEST'] },
  { steps: ['HO_TECHCHECK_REQUEST', 'HO_TECHCHECK_REQUEST_REJECTED'] },
  { ...DATED, CURRENT_STAGE: 'HO_TECH_CHECK' },
  { ...APPROVED_BY_TECH_CHECK, paid: ['Customer to Dealer'] },
  { ...APPROVED_BY_TECH_CHECK, paid: ['Customer to Dealer', 'Dealer to Zivav'] },
];

export const bookings: Area = {
  operations: { 'GET /api/main/push_notification': () => ok('Notification sent') },

  masterLists: {
    TYPE_OF_CATALOGUE: ['Classic', 'Premium', 'Signature'],
    SCHEME: () =>
      ok({
        SCHEME_1: ['No Scheme', 'Festive Offer', 'Builder Tie-up', 'Referral Discount'],
        SCHEME_2: ['No Scheme', 'Free Chimney', 'Free Hob', 'Extended Warranty'],
      }),
  },

  leadServices: {
    UPDATE_ETO_ORDER_TYPE: ({ store, user, body }) => {
      const { SITE_ID, ETO_ORDER_TYPE } = body as LeadInfo;
      changeLead(store, user, SITE_ID, { ETO_ORDER_TYPE });
      return ok('ETO order type updated');
    },
  },

  seed(store) {
    for (const sample of SAMPLES.toReversed()) seedBooking(store, sample);
  },
};
