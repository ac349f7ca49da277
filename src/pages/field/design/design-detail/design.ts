import {
  AMOUNTS,
  checkAmounts,
  checkQuotationFieldInputs,
  isQuoted,
  totalWith,
} from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import { day, type EntriesOf, field, leadForm } from '@services/records/leads/lead-form';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { chargeOn } from '@services/records/payments/payment';
import { asItCame } from '@services/requests/reader';
import { keptAmount } from '@services/values/amounts';
import type { Needs } from '@services/values/needs';
import { decimalPattern } from '@services/values/patterns';
import type { Check } from '@services/writes/submitter';

export const INVALID_SIZE = 'Please Enter Valid Kitchen Size.';

const sizeOf = (lead?: LeadInfo) => {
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

export type Design = EntriesOf<typeof DESIGN>;

/** A stored size always passes, since a small order has no field in which to correct it. */
export const isValidSize = (kitchenSize: string, lead?: LeadInfo) =>
  decimalPattern.test(kitchenSize) || kitchenSize === sizeOf(lead);

export const checkNumbers = (design: Design, lead: LeadInfo): Check[] => [
  [isValidSize(design.kitchenSize, lead), INVALID_SIZE],
  ...checkAmounts(design.amounts, lead),
];

export function getLastUpdateActivity(design: Design, lead: LeadInfo): string | undefined {
  if (DESIGN.differs('finishType', design, lead)) return 'FINISH_TYPE_SUBMITTED';
  if (totalWith(design.amounts, lead) !== keptAmount(lead.TOTAL_SITE_VALUE)) return 'QUOTATION_COLLECTED';
  return DESIGN.differs('kitchenSize', design, lead)
    ? 'KITCHEN_SIZE_SUBMITTED'
    : asItCame(lead).LAST_UPDATE_ACTIVITY;
}

interface BookingGates {
  ownerShipFlag: boolean;
  isFinaizedProjectVerified: unknown;
  isValidationCompleted: unknown;
}

/**
 * What the booking needs. For the advance, the answer "NO" is enough. The design of a small order is checked
 * only when it is booked.
 */
export function needsForBooking(design: Design, lead: LeadInfo, gates: BookingGates): Needs {
  const always = {
    'the lead back with its designer': gates.ownerShipFlag,
    'saved amounts': isQuoted(lead),
    'the answer about the advance': chargeOn(lead, 'DESIGN').answer,
  };
  if (isProjectTypeSmall(lead)) return always;
  return {
    ...always,
    'both amounts': !checkQuotationFieldInputs(design.amounts),
    'a verified design': gates.isFinaizedProjectVerified,
    'the design centre’s validation': gates.isValidationCompleted,
  };
}
