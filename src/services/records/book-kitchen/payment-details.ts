import { day } from '../../requests/day-reader.ts';
import {
  anyAmount,
  type Kind,
  list,
  number,
  optional,
  record,
  text,
  type ValueOf,
} from '../../requests/reader.ts';
import type { Amount } from '../leads/lead';

export type PaymentShare = '70%' | '30%';

/**
 * The kinds of payments by their `TYPE_OF_PAYMENT`, where upper and lower case differ. A site has both 70%
 * payments, and one of the two 30% payments.
 */
export const PAYMENT_KINDS = {
  'Customer to Dealer': { PAYMENT_VALUE: '70%', LABEL_FROM: 'Customer', LABEL_TO: 'Dealer' },
  'Dealer to Zivav': { PAYMENT_VALUE: '70%', LABEL_FROM: 'Dealer', LABEL_TO: 'Zivav' },
  'Debit From Dealer': { PAYMENT_VALUE: '30%', LABEL_FROM: 'Dealer', LABEL_TO: 'Zivav' },
  'Customer To Zivav': { PAYMENT_VALUE: '30%', LABEL_FROM: 'Customer', LABEL_TO: 'Zivav' },
} as const;

export type PaymentKind = keyof typeof PAYMENT_KINDS;

export const SEVENTY_PERCENT_LEGS = { customer: 'Customer to Dealer', dealer: 'Dealer to Zivav' } as const;
export const THIRTY_PERCENT_KINDS = { customer: 'Customer To Zivav', dealer: 'Debit From Dealer' } as const;

/** Who has paid the 30%: the customer, unless it was debited from the dealer. */
export const payerOf = (row: { TYPE_OF_PAYMENT: string }) =>
  row.TYPE_OF_PAYMENT === THIRTY_PERCENT_KINDS.dealer ? 'dealer' : 'customer';

/**
 * A payment of a site, with its members in the order in which they are sent. The row of the 30% payment later
 * holds the dispatch instruction too.
 */
export const payment = record({
  /** Of the dispatch instruction: floor, two lines, landmark, city, state and PIN code, joined by ";". */
  ADDRESS: text,
  ALTERNATE_CONTACT_NUMBER: text,
  /** As it was typed: the administrator build takes "1,40,000/-" too. */
  AMOUNT: anyAmount,
  BANK_NAME: text,
  /** "YYYY-MM-DD 00:00:00" */
  CHEQUE_DATE: day,
  CLIENT_NAME: text,
  CREATED_BY: text,
  CRM_ID: text,
  DEALER_NAME: text,
  DESIGNER_NAME: text,
  DISPATCH_MEMO_DATE: text,
  DISPATCH_MEMO_NUMBER: text,
  DISPATCH_MEMO_TIME: text,
  /** 0 for a payment that isn't stored yet. */
  ID: number,
  LABEL_FROM: text,
  LABEL_TO: text,
  LIFT_AVAILABILITY: text,
  MODE_OF_DISPATCH: text,
  PAYMENT_VALUE: text,
  SITE_ID: text,
  SO_NUMBER: text,
  TYPE_OF_PAYMENT: text,
  UPDATED_BY: text,
  UTR_NUMBER: text,
  PAN_NUMBER: optional(text),
  REMARKS: optional(text),
  PLANNED_DISPATCH_DATE: optional(day),
  CREATED_AT: optional(day),
  CLIENT_ADDRESS: optional(text),
  DEALER_ADDRESS: optional(text),
});

export type PaymentDetailsRecord = ValueOf<typeof payment>;

/** An empty payment. A lookup and a write both send all its members. */
export const EMPTY_PAYMENT_DETAILS = { ...payment.blank(), AMOUNT: 0 as Amount };

const shares = list(record({ PAYMENT_DETAILS: list(payment) }));

/** Reads the reply to a lookup, which has no row, or one row with all payments. */
export const foundPayments: Kind<PaymentDetailsRecord[]> = {
  read(value) {
    const found = shares.read(value);
    return found && (found[0]?.PAYMENT_DETAILS ?? []);
  },
};

export const paymentOf = (rows: readonly PaymentDetailsRecord[] | undefined, kind: PaymentKind) =>
  rows?.find((row) => row.TYPE_OF_PAYMENT === kind);
