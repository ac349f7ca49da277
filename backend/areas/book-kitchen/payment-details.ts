import {
  EMPTY_PAYMENT_DETAILS,
  PAYMENT_KINDS,
  type PaymentDetailsRecord,
  type PaymentKind,
} from '../../../src/services/records/book-kitchen/payment-details.ts';
import type { LeadInfo, Stage } from '../../../src/services/records/leads/lead.ts';
import { type Area, type Handler, no, ok } from '../../area.ts';
import { day, moment } from '../../dates.ts';
import { DEALERS } from '../../seed/users.ts';
import { findLead } from '../../store/leads.ts';
import { type Store, table } from '../../store/store.ts';

/** All payments, oldest first. */
export const paymentRows = table(() => [] as PaymentDetailsRecord[]);

// prettier-ignore
const INSTRUCTION_FIELDS = [
  'ADDRESS', 'ALTERNATE_CONTACT_NUMBER', 'DISPATCH_MEMO_DATE', 'DISPATCH_MEMO_NUMBER', 'LIFT_AVAILABILITY',
  'MODE_OF_DISPATCH', 'REMARKS', 'PLANNED_DISPATCH_DATE', 'UPDATED_BY',
];

function insert(store: Store, lead: LeadInfo, record: PaymentDetailsRecord): PaymentDetailsRecord {
  const row = {
    REMARKS: '',
    PLANNED_DISPATCH_DATE: '',
    CREATED_AT: moment(),
    CLIENT_ADDRESS: lead.ADDRESS,
    DEALER_ADDRESS: lead.DEALER_ADDRESS,
    ...record,
    SITE_ID: lead.SITE_ID,
    ID: paymentRows(store).length + 1,
  };
  paymentRows(store).push(row);
  lead.CANSHOWRECEIPT = 'YES';
  return row;
}

/** Gives a lead a payment of this kind. Its amount is the share of the lead's total that is due then. */
export function seedPayment(
  store: Store,
  lead: LeadInfo,
  kind: PaymentKind,
  given: Partial<PaymentDetailsRecord> = {},
): PaymentDetailsRecord {
  const part = parseInt(PAYMENT_KINDS[kind].PAYMENT_VALUE) / 100;
  return insert(store, findLead(store, lead.SITE_ID) ?? lead, {
    ...EMPTY_PAYMENT_DETAILS,
    ...PAYMENT_KINDS[kind],
    TYPE_OF_PAYMENT: kind,
    AMOUNT: Math.round(Number(lead.TOTAL_SITE_VALUE) * part),
    CLIENT_NAME: lead.CUSTOMER_NAME ?? '',
    DEALER_NAME: lead.DEALER_NAME ?? '',
    PAN_NUMBER: '',
    ...(kind !== 'Debit From Dealer' && {
      CHEQUE_DATE: `${day(-1)} 00:00:00`,
      BANK_NAME: 'HDFC Bank',
      UTR_NUMBER: `HDFCN5${lead.SITE_ID}${paymentRows(store).length}`,
    }),
    ...given,
  });
}

export function seedSeventyPercent(store: Store, lead: LeadInfo): void {
  seedPayment(store, lead, 'Customer to Dealer');
  seedPayment(store, lead, 'Dealer to Zivav');
}

/** Gives a lead its 30% payment, whose row also holds the dispatch instruction. */
export function seedDispatchInstruction(
  store: Store,
  lead: LeadInfo,
  given: Partial<PaymentDetailsRecord> = {},
): PaymentDetailsRecord {
  const { city, state, pincode } = DEALERS[lead.AGENT_CODE] ?? {};
  const [flat, building, road] = (lead.ADDRESS ?? '').split(', ');
  return seedPayment(store, lead, 'Customer To Zivav', {
    ADDRESS: [flat?.[0], `${flat} ${building}`, road, 'Near the post office', city, state, pincode].join(';'),
    ALTERNATE_CONTACT_NUMBER: '9822045671',
    LIFT_AVAILABILITY: 'Yes',
    MODE_OF_DISPATCH: 'Private Vehicle',
    DISPATCH_MEMO_DATE: lead.MEMO_DATE ?? '',
    DISPATCH_MEMO_NUMBER: lead.MEMO_NUMBER ?? '',
    PLANNED_DISPATCH_DATE: `${day(2)} 00:00:00`,
    REMARKS: 'Please call an hour before arriving.',
    ...given,
  });
}

const DISPATCHED: Stage[] = [
  'DISPATCH',
  'INSTALLATION',
  'SITE_CLOSURE',
  'IN_SERVICE',
  'CLOSED',
  'CLOSED_SERVICE',
];
const LOGGED: Stage[] = ['ORDER_LOGGING', 'ORDER_LOG', ...DISPATCHED];

export const findPayments: Handler = ({ store, body }) => {
  const { SITE_ID, PAYMENT_VALUE, TYPE_OF_PAYMENT } = body as PaymentDetailsRecord;
  const PAYMENT_DETAILS = paymentRows(store)
    .filter((row) => row.SITE_ID === String(SITE_ID) && row.PAYMENT_VALUE === PAYMENT_VALUE)
    .filter((row) => !TYPE_OF_PAYMENT || row.TYPE_OF_PAYMENT === TYPE_OF_PAYMENT);
  return ok(PAYMENT_DETAILS.length ? [{ PAYMENT_DETAILS }] : []);
};

/** Adds a payment if its `ID` is 0. Otherwise it changes those members that `isTaken` accepts. */
export const storePayment =
  (isTaken: (field: string, value: unknown) => boolean): Handler =>
  ({ store, body }) => {
    const record = body as PaymentDetailsRecord;
    const lead = findLead(store, record.SITE_ID);
    if (!lead) return no('No such site exist');
    if (!Number(record.ID)) {
      insert(store, lead, record);
      return ok('Payment stored');
    }
    const row = paymentRows(store).find(({ ID }) => ID === Number(record.ID));
    if (!row) return no('No such payment exist');
    Object.assign(row, Object.fromEntries(Object.entries(record).filter((member) => isTaken(...member))));
    return ok('Payment updated');
  };

export const paymentDetails: Area = {
  operations: {
    'POST /api/main/getPaymentDetails': findPayments,

    // Only the instruction's members are stored, since its body has those of the payment empty.
    'POST /api/main/createPaymentDetails': storePayment((field) => INSTRUCTION_FIELDS.includes(field)),

    'GET /api/main/dealer_os_check': ({ query }) =>
      ok(query.agentCode === 'DL002' ? 'Insufficient Dealer Balance' : 'Sufficient Dealer Balance'),
  },

  // Gives the leads so far their payments. An area that adds leads later has to do that itself.
  seed(store) {
    for (const lead of store.leads) {
      if (LOGGED.includes(lead.CURRENT_STAGE)) seedSeventyPercent(store, lead);
      if (DISPATCHED.includes(lead.CURRENT_STAGE)) seedDispatchInstruction(store, lead);
    }
  },
};
