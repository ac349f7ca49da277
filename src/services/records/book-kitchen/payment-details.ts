import type { Amount } from '../leads/lead';

export type PaymentShare = '70%' | '30%';

/** By `TYPE_OF_PAYMENT`, which is compared with its case. A site has both 70% legs, and one of the 30% kinds. */
export const PAYMENT_KINDS = {
  'Customer to Dealer': { PAYMENT_VALUE: '70%', LABEL_FROM: 'Customer', LABEL_TO: 'Dealer' },
  'Dealer to Zivav': { PAYMENT_VALUE: '70%', LABEL_FROM: 'Dealer', LABEL_TO: 'Zivav' },
  'Debit From Dealer': { PAYMENT_VALUE: '30%', LABEL_FROM: 'Dealer', LABEL_TO: 'Zivav' },
  'Customer To Zivav': { PAYMENT_VALUE: '30%', LABEL_FROM: 'Customer', LABEL_TO: 'Zivav' },
} as const;

export type PaymentKind = keyof typeof PAYMENT_KINDS;

export const SEVENTY_PERCENT_LEGS = { customer: 'Customer to Dealer', dealer: 'Dealer to Zivav' } as const;
export const THIRTY_PERCENT_KINDS = { customer: 'Customer To Zivav', dealer: 'Debit From Dealer' } as const;

/** The fields that lookup and write share, empty, and in the order in which they are sent. */
export const EMPTY_PAYMENT_DETAILS = {
  /** The dispatch instruction's: floor, two lines, landmark, city, state and PIN code, joined by ";". */
  ADDRESS: '',
  ALTERNATE_CONTACT_NUMBER: '',
  AMOUNT: 0 as Amount,
  BANK_NAME: '',
  /** "YYYY-MM-DD 00:00:00" */
  CHEQUE_DATE: '',
  CLIENT_NAME: '',
  CREATED_BY: '',
  CRM_ID: '',
  DEALER_NAME: '',
  DESIGNER_NAME: '',
  DISPATCH_MEMO_DATE: '',
  DISPATCH_MEMO_NUMBER: '',
  DISPATCH_MEMO_TIME: '',
  /** 0 asks for a new row. */
  ID: 0,
  LABEL_FROM: '',
  LABEL_TO: '',
  LIFT_AVAILABILITY: '',
  MODE_OF_DISPATCH: '',
  PAYMENT_VALUE: '',
  SITE_ID: '',
  SO_NUMBER: '',
  TYPE_OF_PAYMENT: '',
  UPDATED_BY: '',
  UTR_NUMBER: '',
};

/** One payment on a site. The 30% row later takes the dispatch instruction too. */
export type PaymentDetailsRecord = typeof EMPTY_PAYMENT_DETAILS & {
  PAN_NUMBER?: string;
  REMARKS?: string;
  PLANNED_DISPATCH_DATE?: string;
  CREATED_AT?: string;
  CLIENT_ADDRESS?: string;
  DEALER_ADDRESS?: string;
};

export const paymentOf = (rows: readonly PaymentDetailsRecord[] | undefined, kind: PaymentKind) =>
  rows?.find((row) => row.TYPE_OF_PAYMENT === kind);
