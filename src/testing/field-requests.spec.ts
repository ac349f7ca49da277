import { TestBed } from '@angular/core/testing';
import { type VisitReasonRow, visitOf } from '@components/carpenters/slot-rules';
import { AMOUNTS } from '@components/design/quotation/amounts';
import { amountsUpdate } from '@components/design/quotation/amounts-update';
import { instructionOf, NO_ENTRIES } from '@components/dispatch/instruction-entries';
import { lostUpdate } from '@components/leads/popovers/lost-update';
import { BLANK, shareOf } from '@components/payments/payment-form';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Referrals } from '@services/records/book-kitchen/referrals';
import type { CarpenterRecord } from '@services/records/carpenters/carpenter';
import { plannerCustomerInfo } from '@services/records/design/design-project';
import { type OlDeskRow, olDeskOrder } from '@services/records/desks/ol-order';
import { initiation, olAmountUpdate, olSiteUpdate, rejection } from '@services/records/desks/ol-updates';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { emptyDelivery, takeDeliveryRecord } from '@services/records/dispatch/take-delivery';
import { Comments } from '@services/records/documents/comments';
import {
  approvalUpdate,
  deliveryUpdate,
  installationUpdate,
  readinessUpdate,
} from '@services/records/installation/installation-update';
import { SiteWorks } from '@services/records/installation/site-works';
import { EMPTY_CUSTOMER } from '@services/records/lead-capture/customer-form';
import { CUSTOMER_DETAILS, customerUpdate } from '@services/records/lead-capture/customer-update';
import { Customers } from '@services/records/lead-capture/customers';
import type { LeadInfo } from '@services/records/leads/lead';
import { lead, leadFields } from '@services/records/leads/lead-reader';
import { type HandOver, workflowRecord } from '@services/records/leads/workflow-record';
import { BLANK_PAYMENT } from '@services/records/payments/payment';
import { SitePayments } from '@services/records/payments/site-payments';
import type { VisitPlanParam } from '@services/records/planner/visit-plan';
import { Overlays } from '@services/views/overlays';
import { Writes } from '@services/writes/writes';
import { expect, it, type Mock, onTestFinished, vi } from 'vitest';
import { bookingForm } from '../pages/field/book-kitchen/kitchen-booking-detail/booking';
import {
  approvalRequest,
  bookingSave,
  techCheckBypass,
  techCheckRequest,
} from '../pages/field/book-kitchen/kitchen-booking-detail/booking-requests';
import {
  EMPTY_FORM,
  recordOf as carpenterRecord,
} from '../pages/field/carpenters/create-carpenter/carpenter-form';
import { OTHERS, selfVisitRequest } from '../pages/field/carpenters/visit-plan/self-visit';
import { serviceUpdate } from '../pages/field/closure/service-detail/service-answer';
import { DESIGN } from '../pages/field/design/design-detail/design';
import { designSave, kitchenBooking } from '../pages/field/design/design-detail/design-requests';
import {
  dispatchMove,
  followUpSave,
} from '../pages/field/dispatch/manufacturing-detail/manufacturing-requests';
import { jobCardRecord, newJobCard } from '../pages/field/installation/installation-job-card/job-card';
import {
  jobCompletionOf,
  jobCompletionRecord,
} from '../pages/field/installation/job-completion/job-completion';
import {
  emptyLead,
  leadCreateRequest,
  NO_ARCHITECT,
  NO_REFERRAL,
} from '../pages/field/lead-capture/create-lead/new-lead';
import { crossLeadRequest, emptyCrossLead } from '../pages/field/lead-capture/cross-lead/cross-lead';
import {
  FIRST_CONTACT,
  firstContactUpdate,
} from '../pages/field/lead-capture/lead-capture-detail/first-contact';
import { QUOTATION } from '../pages/field/lead-capture/lead-quotation-detail/quotation';
import {
  booking,
  designerSave,
  rmUpdate,
} from '../pages/field/lead-capture/lead-quotation-detail/quotation-requests';
import { addressOf, recordOf as addressRecord } from '../pages/field/lead-capture/site-address/address';
import { logOrderUpdate } from '../pages/field/order-approval/order-logging-detail/log-order-update';
import { siteCheckUpdate } from '../pages/field/planner/site-check-visit/site-check-update';
import { SITE_VISIT } from '../pages/field/site-visit/site-visit-detail/site-visit';
import {
  ageAndOccupationUpdate,
  siteVisitUpdate,
} from '../pages/field/site-visit/site-visit-detail/site-visit-requests';
import { filledIn, sentFrom } from './sent';

const ME = 'P1001';
const DEALER = 'DL001';
const SENDER = { userId: ME, dealerCode: DEALER };
const DAY = '2025-03-07';
const step = { CURRENT_STAGE: 'DESIGN', LAST_UPDATE_ACTIVITY: 'STEP', LAST_UPDATED_BY: ME } as const;
const loss = { LOST_REASON: 'Price', REMARKS: 'Too late', LAST_UPDATED_BY: ME };
const VISIT: VisitReasonRow = {
  day: '',
  slot: 'Slot 1',
  selectedReason: '',
  selectedHelper: '',
  phases: [],
  reason: '',
  isNew: true,
};
const BOOKING = bookingForm(() => undefined);
const instruction = instructionOf(filledIn(NO_ENTRIES));

type Bodies = Record<string, (lead: LeadInfo) => unknown>;

const UPDATES: Bodies = {
  'first contact': (lead) => firstContactUpdate(lead, FIRST_CONTACT.read(lead), step),
  "a brand designer's quotation": (lead) => designerSave(lead, QUOTATION.read(lead), SENDER),
  'Book Now': (lead) => booking(lead, QUOTATION.read(lead), SENDER),
  "an RM user's quotation": (lead) => rmUpdate(lead, QUOTATION.read(lead), SENDER, 'save'),
  lost: (lead) => lostUpdate(lead, loss, 'post'),
  'lost by an RM user': (lead) => lostUpdate(lead, loss, 'rm'),
  'site visit': (lead) => siteVisitUpdate(lead, SITE_VISIT.read(lead), step),
  'age and occupation': (lead) => ageAndOccupationUpdate(lead, SITE_VISIT.read(lead), DEALER),
  'customer details': (lead) => customerUpdate(lead, DEALER, CUSTOMER_DETAILS.read(lead), 'all'),
  design: (lead) => designSave(lead, DESIGN.read(lead), ME),
  'Book Kitchen': (lead) => kitchenBooking(lead, DESIGN.read(lead), ME),
  'site check': (lead) => siteCheckUpdate(lead, DAY, { AGENT_CODE: DEALER, LAST_UPDATED_BY: ME }),
  'booked kitchen': (lead) => bookingSave(lead, BOOKING.read(lead), ME),
  'to D&O approval': (lead) => approvalRequest(lead, BOOKING.read(lead), ME),
  'tech check bypassed': (lead) => techCheckBypass(lead, BOOKING.read(lead), ME),
  'tech check requested': (lead) => techCheckRequest(lead, ME),
  amounts: (lead) => amountsUpdate(lead, AMOUNTS.read(lead), ME),
  'to order logging': (lead) => logOrderUpdate(lead, ME),
  'follow-up date': (lead) => followUpSave(lead, DAY, ME),
  'to dispatch': (lead) => dispatchMove(lead, ME),
  'site readiness': (lead) => readinessUpdate(lead, ME),
  'delivery taken': (lead) => deliveryUpdate(lead, ME),
  'installation and its forms': (lead) => installationUpdate(lead, ME, { LAST_UPDATE_ACTIVITY: 'STEP' }),
  "the customer's approval": (lead) => approvalUpdate(lead, ME),
  'service answer': (lead) =>
    serviceUpdate(lead, ME, { selectedOption: 'Yes', serviceRemarksEntered: '', reasonEntered: '' }),
};

const STEPS: Record<HandOver['activity'], object> = {
  DC_VALIDATION: { kitchenReadyDate: DAY, submissionType: 'Normal Order', remarks: 'Soon' },
  'DC_RE-ASSIGNMENT': { member: ME },
  'TC_RE-ASSIGNMENT': { member: ME },
  'OL_RE-ASSIGNMENT': { member: ME },
  DC_REFER_BACK: { reason: 'Too wide' },
  DC_APPROVED: {},
  HO_TECHCHECK_REQUEST_REJECTED: { reason: 'Too wide' },
  HO_TECHCHECK_REQUEST_APPROVED: {},
  LOG_ORDER: {},
  QUERIES: { keepsBookingDate: true },
};

const HAND_OVERS: Bodies = Object.fromEntries(
  Object.entries(STEPS).map(([activity, step]) => [
    activity,
    (lead) => workflowRecord(lead, { activity, ...step } as HandOver, ME),
  ]),
);

const ORDER_UPDATES: Record<string, (order: OlDeskRow) => object> = {
  "the desk's entries": olSiteUpdate,
  'amounts at the desk': (order) => olAmountUpdate(order, ME),
  'order initiated': (order) => initiation(order, ME),
  'order rejected': (order) => rejection(order, ME, 'No design'),
};

/** What a service hands to `Writes` to be stored. */
function recordOf(store: () => unknown): unknown {
  const { write } = TestBed.inject(Writes) as unknown as {
    write: Mock<(about: unknown, write: { entries: unknown }) => unknown>;
  };
  store();
  return write.mock.lastCall?.[1].entries;
}

const RECORDS: Bodies = {
  'dispatch instruction': (lead) =>
    recordOf(() => TestBed.inject(Dispatches).addInstruction(lead, 5, instruction)),
  'dispatch instruction 1': (lead) =>
    recordOf(() => TestBed.inject(Dispatches).addInstructionOne(lead, instruction)),
  payment: (lead) =>
    recordOf(() =>
      TestBed.inject(PaymentRecords).createPayment(lead, 'Customer to Dealer', DAY, { AMOUNT: 5 }, lead),
    ),
  referrals: (lead) =>
    recordOf(() =>
      TestBed.inject(Referrals).submitCustomerRefferal(lead, { DEALER_CODE: DEALER, DEALER_NAME: '' }, []),
    ),
  'site work': (lead) =>
    recordOf(() =>
      TestBed.inject(SiteWorks).save(lead, [{ POSITION_OF_WORK: 1, WORK_DONE: 'Sink', WORK_DATE: DAY }]),
    ),
  'job completion form': (lead) =>
    jobCompletionRecord(lead, filledIn(jobCompletionOf(lead)), { id: ME, name: 'Asha Rao' }),
  'job card': (lead) =>
    jobCardRecord(lead, filledIn(newJobCard(lead)), { id: ME, name: 'Asha Rao', storeName: 'Roder' }),
  "the planner's customer": plannerCustomerInfo,
  document: (lead) =>
    TestBed.inject(Comments).newDocument(lead, { title: 'T', body: 'B', page: 'P', link: 's/a', stamp: '1' }),
  'new lead': () =>
    leadCreateRequest(filledIn(emptyLead(DEALER)), filledIn({ ...NO_REFERRAL, ...NO_ARCHITECT }), ME),
  'new customer': () =>
    recordOf(() => TestBed.inject(Customers).create('9820000001', filledIn(EMPTY_CUSTOMER))),
  'cross lead': () => crossLeadRequest(filledIn(emptyCrossLead('new')), DEALER),
  'cross lead of a site': () => crossLeadRequest(filledIn(emptyCrossLead('existing')), DEALER),
  'site address': () => addressRecord(filledIn(addressOf())),
  charge: () =>
    recordOf(() =>
      TestBed.inject(SitePayments).updateSitePayment(
        { leadId: '7', dealerCode: DEALER, currentStage: 'DESIGN' },
        filledIn(BLANK_PAYMENT),
      ),
    ),
  'share of the price': () => shareOf(filledIn(BLANK)),
  delivery: () => takeDeliveryRecord('7', filledIn(emptyDelivery()), ME),
  'visit of a carpenter': () => visitOf(filledIn(VISIT), { CARPENTER_NAME: 'Raju' } as CarpenterRecord),
  'own visit': () =>
    selfVisitRequest(
      { halves: { first: true, second: false }, selectedReasons: OTHERS, otherReason: 'Measure' },
      { siteId: '7', visitId: 5, date: '07-Mar-2025' } as VisitPlanParam,
      ME,
    ),
  carpenter: () => carpenterRecord(filledIn(EMPTY_FORM), { carpenter: [], helper: [] }, ME),
};

it('lists every member of what is made from a lead', async () => {
  TestBed.configureTestingModule({
    providers: [
      { provide: Overlays, useValue: {} },
      { provide: Writes, useValue: { write: vi.fn() } },
    ],
  });
  vi.setSystemTime(new Date(2025, 2, 5, 10, 30));
  onTestFinished(() => void vi.useRealTimers());
  const members = Object.keys(leadFields);
  const table = [
    sentFrom(lead, members, { ...UPDATES, ...HAND_OVERS, ...RECORDS }),
    sentFrom(olDeskOrder, Object.keys(olDeskOrder.fields), ORDER_UPDATES),
  ];
  await expect(table.join('\n')).toMatchFileSnapshot('field-requests.txt');
});
