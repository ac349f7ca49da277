import { INVALID_AMOUNT, readAmount } from '../../values/amounts';
import { slashedDate } from '../../values/dates';
import { noneLeft } from '../../values/none-left';
import type { Check } from '../../writes/submitter';

/** The payment fields before anything is typed. The date is spelt "YYYY-MM-DD". */
export const NO_PAYMENT_ENTRIES = { chequeNo: '', bankName: '', date: '', amount: '' };

export type PaymentEntries = typeof NO_PAYMENT_ENTRIES;

const MISSING: PaymentEntries = {
  chequeNo: 'UTR/Cheque No./Cash is mandatory',
  bankName: 'Bank Name is mandatory',
  date: 'Please select Payment date',
  amount: 'Please specify Amount',
};

/** Checks, in this order, that each `required` entry is filled: all four, unless fewer are named. */
export function paymentChecks(
  entries: PaymentEntries,
  required: readonly (keyof PaymentEntries)[] = ['chequeNo', 'bankName', 'date', 'amount'],
): Check[] {
  return required.map((name) => [!!entries[name].trim(), MISSING[name]]);
}

export const amountCheck = ({ amount }: PaymentEntries): Check => [
  readAmount(amount) !== undefined,
  INVALID_AMOUNT,
];

export function paymentMembers({ chequeNo, bankName, date, amount, ...others }: PaymentEntries) {
  noneLeft(others);
  return { UTR_NUMBER: chequeNo, BANK_NAME: bankName, CHEQUE_DATE: slashedDate(date), AMOUNT: amount };
}
