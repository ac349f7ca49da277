import {
  amountsOf,
  checkAmounts,
  checkQuotationFieldInputs,
  getTotal,
  hasChangedAmounts,
  isQuoted,
} from '@components/design/quotation/amounts';
import type { Check } from '@services/feedback/submitter';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { backEndDate, sameDay } from '@services/values/dates';
import { decimalPattern } from '@services/values/patterns';

export const INVALID_SIZE = 'Please Enter Valid Kitchen Size.';

/** What the designer records in the design stage. */
export function designOf(lead?: LeadInfo) {
  const size = String(lead?.KITCHEN_SIZE ?? '');
  return {
    followUpDate: backEndDate(lead?.FOLLOWUP_DATE_FORMATED),
    finishType: lead?.FINISH_TYPE ?? '',
    othersText: lead?.FINISH_TYPE_OTHER ?? '',
    kitchenSize: size === '0' ? '' : size,
    amounts: amountsOf(lead),
  };
}

export type Design = ReturnType<typeof designOf>;

const hasChangedFinish = ({ finishType }: Design, lead?: LeadInfo) =>
  finishType.trim() !== designOf(lead).finishType.trim();

function hasChangedSize(kitchenSize: string, lead?: LeadInfo): boolean {
  const stored = designOf(lead).kitchenSize;
  return kitchenSize !== stored && Number(kitchenSize) !== Number(stored);
}

/** Whatever is stored passes: a small order has no input in which to mend it. */
export const isValidSize = (kitchenSize: string, lead?: LeadInfo) =>
  decimalPattern.test(kitchenSize) || kitchenSize === designOf(lead).kitchenSize;

export const checkNumbers = (design: Design, lead: LeadInfo): Check[] => [
  [isValidSize(design.kitchenSize, lead), INVALID_SIZE],
  ...checkAmounts(design.amounts),
];

/** The customer's own words for a finish take no part in it. */
export function hasPendingChange(design: Design, lead?: LeadInfo): boolean {
  return (
    !sameDay(design.followUpDate, lead?.FOLLOWUP_DATE_FORMATED) ||
    hasChangedFinish(design, lead) ||
    hasChangedSize(design.kitchenSize, lead) ||
    hasChangedAmounts(design.amounts, lead)
  );
}

export function getLastUpdateActivity(design: Design, lead: LeadInfo): string | undefined {
  if (hasChangedFinish(design, lead)) return 'FINISH_TYPE_SUBMITTED';
  if (getTotal(design.amounts) !== Number(lead.TOTAL_SITE_VALUE ?? 0)) return 'QUOTATION_COLLECTED';
  return hasChangedSize(design.kitchenSize, lead) ? 'KITCHEN_SIZE_SUBMITTED' : lead.LAST_UPDATE_ACTIVITY;
}

export interface BookingGates {
  ownerShipFlag: boolean;
  isFinaizedProjectVerified: boolean;
  isValidationCompleted: boolean;
}

/** The answer "NO" to the advance is an answer too. A small order's design is asked for when it is booked. */
export function isReadyToBook(design: Design, lead: LeadInfo, gates: BookingGates): boolean {
  if (!isQuoted(lead) || !lead.ADVANCE_AMOUNT_COLLECTED_YN || !gates.ownerShipFlag) return false;
  return (
    isProjectTypeSmall(lead) ||
    (!checkQuotationFieldInputs(design.amounts) &&
      gates.isFinaizedProjectVerified &&
      gates.isValidationCompleted)
  );
}
