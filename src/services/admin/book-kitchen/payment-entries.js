import { INVALID_AMOUNT, readAmount } from '../../values/amounts';
import { slashedDate } from '../../values/dates';
/** What is typed into the payment fields. The date is "YYYY-MM-DD". */
export const NO_PAYMENT_ENTRIES = { chequeNo: '', bankName: '', date: '', amount: '' };
const MISSING = {
    chequeNo: 'UTR/Cheque No./Cash is mandatory',
    bankName: 'Bank Name is mandatory',
    date: 'Please select Payment date',
    amount: 'Please specify Amount',
};
/** That each of the `required` entries is there, in their order: all four, unless fewer are named. */
export function paymentChecks(entries, required = ['chequeNo', 'bankName', 'date', 'amount']) {
    return required.map((name) => [!!entries[name].trim(), MISSING[name]]);
}
export const amountCheck = ({ amount }) => [
    readAmount(amount) !== undefined,
    INVALID_AMOUNT,
];
/** The entries as members of a record. */
export const paymentMembers = ({ chequeNo, bankName, date, amount }) => ({
    UTR_NUMBER: chequeNo,
    BANK_NAME: bankName,
    CHEQUE_DATE: slashedDate(date),
    AMOUNT: amount,
});
