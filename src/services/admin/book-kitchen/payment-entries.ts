import { INVALID_AMOUNT, readAmount } from '../../values/amounts';
import { slashedDate } from '../../values/dates';
import { noneLeft } from '../../values/none-left';
import type { Check } from '../../writes/submitter';

/** What is typed into the payment fields. The date is "YYYY-MM-DD". */
export const NO_PAYMENT_ENTRIES = { chequeNo: '', bankName: '', date: '', amount: '' };

export type PaymentEntries = typeof NO_PAYMENT_ENTRIES;

const MISSING: PaymentEntries = {
  chequeNo: 'UTR/Cheque No./Cash is mandatory',
  bankName: 'Bank Name is mandatory',
  date: 'Please select Payment date',
  amount: 'Please specify Amount',
};

/** That each of the `required` entries is there, in their order: all four, unless fewer are named. */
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

/** The entries as members of a record. */
export function paymentMembers({ chequeNo, bankName, date, amount, ...others }: PaymentEntries) {
  noneLeft(others);
  return { UTR_NUMBER: chequeNo, BANK_NAME: bankName, CHEQUE_DATE: slashedDate(date), AMOUNT: amount };
}
