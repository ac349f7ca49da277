import { AMOUNTS, checkAmounts, checkQuotationFieldInputs, getTotal, isQuoted, } from '@components/design/quotation/amounts';
import { day, field, leadForm } from '@services/records/leads/lead-form';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { decimalPattern } from '@services/values/patterns';
export const INVALID_SIZE = 'Please Enter Valid Kitchen Size.';
const sizeOf = (lead) => {
    const size = String(lead?.KITCHEN_SIZE ?? '');
    return size === '0' ? '' : size;
};
/** What the designer records in the design stage. */
export const DESIGN = leadForm({
    followUpDate: day('FOLLOWUP_DATE', 'FOLLOWUP_DATE_FORMATED'),
    finishType: field({
        read: (lead) => String(lead?.FINISH_TYPE ?? ''),
        send: (entry) => ({ FINISH_TYPE: entry.trim() }),
    }),
    othersText: 'FINISH_TYPE_OTHER',
    kitchenSize: field({
        read: sizeOf,
        send: (entry) => ({ KITCHEN_SIZE: entry.trim() }),
        same: (one, other) => one === other || Number(one) === Number(other),
    }),
    amounts: AMOUNTS,
});
/** Whatever is stored passes: a small order has no input in which to mend it. */
export const isValidSize = (kitchenSize, lead) => decimalPattern.test(kitchenSize) || kitchenSize === sizeOf(lead);
export const checkNumbers = (design, lead) => [
    [isValidSize(design.kitchenSize, lead), INVALID_SIZE],
    ...checkAmounts(design.amounts),
];
export function getLastUpdateActivity(design, lead) {
    if (DESIGN.differs('finishType', design, lead))
        return 'FINISH_TYPE_SUBMITTED';
    if (getTotal(design.amounts) !== Number(lead.TOTAL_SITE_VALUE ?? 0))
        return 'QUOTATION_COLLECTED';
    return DESIGN.differs('kitchenSize', design, lead) ? 'KITCHEN_SIZE_SUBMITTED' : lead.LAST_UPDATE_ACTIVITY;
}
/** The answer "NO" to the advance is an answer too. A small order's design is asked for when it is booked. */
export function isReadyToBook(design, lead, gates) {
    if (!isQuoted(lead) || !lead.ADVANCE_AMOUNT_COLLECTED_YN || !gates.ownerShipFlag)
        return false;
    return (isProjectTypeSmall(lead) ||
        (!checkQuotationFieldInputs(design.amounts) &&
            gates.isFinaizedProjectVerified &&
            gates.isValidationCompleted));
}
