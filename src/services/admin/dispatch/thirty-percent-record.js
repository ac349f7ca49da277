import { dayText, shownDay, slashedDate } from '../../values/dates';
import { isAbsent, textOf } from '../../values/held';
import { emptyPayment, paymentRecord, } from '../book-kitchen/payment-details-record';
export const hasPayment = (record) => !isAbsent(record?.TYPE_OF_PAYMENT);
export const hasInstruction = (record) => !isAbsent(record?.ADDRESS);
/** "05-Mar-2024", or empty. */
export const plannedDispatchDate = (record) => shownDay(record?.PLANNED_DISPATCH_DATE);
/** The three lines below "Dispatch Instruction" on a detail. */
export function memoLines(record) {
    return Object.entries({
        'Memo Id': textOf(record?.DISPATCH_MEMO_NUMBER),
        'Memo Date': dayText(record?.DISPATCH_MEMO_DATE, 'name'),
        'Planned Dispatch Date': plannedDispatchDate(record),
    })
        .map(([label, value]) => `${label}: ${value || 'Pending'}`)
        .join('\n');
}
/** The body that writes the payment or the instruction. */
export function entryRecord(site, user, stored, entry) {
    return paymentRecord(site, user, {
        ID: stored?.ID ?? 0,
        PAYMENT_VALUE: '30%',
        DISPATCH_MEMO_NUMBER: site.MEMO_NUMBER ?? '',
        DISPATCH_MEMO_DATE: site.MEMO_DATE ?? '',
        REMARKS: '',
        ...entry,
    });
}
/** The body that writes the planned dispatch date. */
export function plannedDateRecord(site, UPDATED_BY, stored, day) {
    return emptyPayment(site, {
        ID: Number(stored?.ID ?? 0),
        PAYMENT_VALUE: '30%',
        DISPATCH_MEMO_TIME: '00:00:00',
        REMARKS: '',
        UPDATED_BY,
        PLANNED_DISPATCH_DATE: slashedDate(day),
    });
}
