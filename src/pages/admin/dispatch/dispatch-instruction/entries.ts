import {
  NO_PAYMENT_ENTRIES,
  paymentChecks,
  type PaymentEntries,
  paymentMembers,
} from '@services/admin/book-kitchen/payment-entries';
import { PAYMENT_KINDS, THIRTY_PERCENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { noneLeft } from '@services/values/none-left';
import { numberPattern } from '@services/values/patterns';
import type { Check } from '@services/writes/submitter';

export const PAYMENT_OPTIONS = [
  { value: THIRTY_PERCENT_KINDS.dealer, label: 'Debit From Dealer' },
  { value: THIRTY_PERCENT_KINDS.customer, label: 'Customer / Dealer Paid to Zivav' },
];

/** The 30% payment as it is typed. */
export interface Payment {
  paymentType: '' | (typeof PAYMENT_OPTIONS)[number]['value'];
  paid: PaymentEntries;
  debitamount: string;
}

export const NO_PAYMENT: Payment = { paymentType: '', paid: NO_PAYMENT_ENTRIES, debitamount: '' };

const isWhole = (amount: string): Check => [
  numberPattern.test(amount),
  'Amount cannot accept character value',
];

export function thirtyPercentChecks({ paymentType, paid, debitamount }: Payment): Check[] {
  if (!paymentType) return [[false, 'Type of Payment is mandatory. Select Payment Details Option.']];
  return paymentType === THIRTY_PERCENT_KINDS.dealer
    ? [[!!debitamount, 'Please specify Amount Debit from Dealer'], isWhole(debitamount)]
    : [...paymentChecks(paid), isWhole(paid.amount)];
}

export function thirtyPercentMembers({ paymentType, paid, debitamount, ...others }: Payment) {
  noneLeft(others);
  return {
    ...(paymentType && PAYMENT_KINDS[paymentType]),
    ...(paymentType === THIRTY_PERCENT_KINDS.dealer ? { AMOUNT: debitamount } : paymentMembers(paid)),
    TYPE_OF_PAYMENT: paymentType,
  };
}

export const NO_INSTRUCTION = {
  floorNumber: '',
  newaddressLine1: '',
  newaddressLine2: '',
  landmark: '',
  city: '',
  state: '',
  pincode: '',
  modeOfDispatch: '',
  liftAvailability: '',
  altmobile: '',
  remarks: '',
};

/** The dispatch instruction as it is typed. */
export type Instruction = typeof NO_INSTRUCTION;

export function instructionChecks(typed: Instruction, plannedDispatchDate: string): Check[] {
  const { pincode, altmobile } = typed;
  return [
    [!!plannedDispatchDate, 'Please specify dispatch date'],
    [/^\s*-?\d+\s*$/.test(typed.floorNumber), 'Please specify the floor number'],
    [!!typed.newaddressLine1, 'Please specify your Address Line 1 details'],
    [!!typed.landmark, 'Please specify Landmark'],
    [!!typed.city, 'Please specify City'],
    [!!typed.state, 'Please specify State'],
    [!!pincode, 'Please specify Pincode'],
    [pincode.length === 6, 'Please specify proper 6 digit pincode!'],
    [numberPattern.test(pincode), 'Pincode cannot accept character value'],
    [!!typed.modeOfDispatch, 'Mode of Dispatch is mandatory'],
    [!!typed.liftAvailability, 'Select Lift Availability'],
    [!!altmobile, 'Please specify Alternate Mobile Number'],
    [altmobile.length === 10, 'Please specify proper 10 digit Mobile Number!'],
    [numberPattern.test(altmobile), 'Mobile Number cannot accept character value'],
    [!!typed.remarks, 'Specify Remarks'],
  ];
}

export function instructionMembers(typed: Instruction) {
  const { floorNumber, newaddressLine1, newaddressLine2, landmark, city, state, pincode, ...further } = typed;
  const { modeOfDispatch, liftAvailability, altmobile, remarks, ...others } = further;
  noneLeft(others);
  const lines = newaddressLine2 ? [newaddressLine1, newaddressLine2] : [newaddressLine1];
  return {
    ADDRESS: [Number(floorNumber), ...lines, landmark, city, state, pincode].join(';'),
    MODE_OF_DISPATCH: modeOfDispatch,
    LIFT_AVAILABILITY: liftAvailability,
    ALTERNATE_CONTACT_NUMBER: altmobile,
    REMARKS: remarks,
  };
}
