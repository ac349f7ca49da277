import {
  amountsOf,
  checkQuotationFieldInputs,
  getTotal,
  hasChangedAmounts,
  isQuoted,
} from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { amountText } from '@services/values/amounts';
import { backEndDate, sameDay } from '@services/values/dates';
import type { BookingState } from './tech-check-state';

/** Project type and finish type stay empty until they are confirmed, although the lead has values. */
export function confirmedTypes(lead?: LeadInfo, state?: BookingState) {
  return {
    projectType: (state?.isProjectTypeConfirmed && lead?.PROJECT_TYPE) || '',
    finishType: (state?.isFinishTypeConfirmed && !isProjectTypeSmall(lead) && lead?.FINISH_TYPE) || '',
  };
}

export function bookingOf(lead?: LeadInfo, state?: BookingState) {
  return {
    ...confirmedTypes(lead, state),
    othersText: lead?.FINISH_TYPE_OTHER ?? '',
    followUpDate: backEndDate(lead?.FOLLOWUP_DATE_FORMATED),
    kitchenReadyDate: backEndDate(lead?.KITCHEN_READY_DATE_FORMATED),
    selectedOrder: lead?.TYPE_OF_ORDER ?? '',
    selectedCatelogue: lead?.TYPE_OF_CATALOUGE ?? '',
    scheme1: lead?.SCHEME_1 ?? '',
    scheme2: lead?.SCHEME_2 ?? '',
    amounts: amountsOf(lead),
  };
}

export type Booking = ReturnType<typeof bookingOf>;

export const hasPendingChange = (booking: Booking, lead?: LeadInfo) =>
  !sameDay(booking.followUpDate, lead?.FOLLOWUP_DATE_FORMATED) ||
  !sameDay(booking.kitchenReadyDate, lead?.KITCHEN_READY_DATE) ||
  hasChangedAmounts(booking.amounts, lead);

export function getLastUpdateActivity(booking: Booking, lead: LeadInfo): string | undefined {
  if (booking.followUpDate !== (lead.FOLLOWUP_DATE ?? '')) return 'FOLLOWUP_DATE_UPDATE';
  if (String(getTotal(booking.amounts)) !== amountText(lead.TOTAL_SITE_VALUE)) return 'QUOTATION_COLLECTED';
  return lead.LAST_UPDATE_ACTIVITY;
}

interface SendFacts {
  ownerShipFlag: boolean;
  isSiteCheckConfirmed: boolean;
  isVisited: boolean;
}

/** What the send still waits for. Total and catalogue count as stored, the order type as chosen. */
export function missingForSend(booking: Booking, lead: LeadInfo, facts: SendFacts): string[] {
  const needs: Record<string, unknown> = isProjectTypeSmall(lead)
    ? { 'saved amounts': isQuoted(lead), 'the lead back with the dealer': facts.ownerShipFlag }
    : {
        'project type': booking.projectType,
        'finish type': booking.finishType,
        'type of order': booking.selectedOrder,
        'a saved catalogue': lead.TYPE_OF_CATALOUGE,
        'scheme 1': booking.scheme1,
        'both amounts': !checkQuotationFieldInputs(booking.amounts),
        'the supervisor’s site check': facts.isSiteCheckConfirmed,
        'RORI drawings': facts.isVisited,
      };
  return Object.entries({
    ...needs,
    'kitchen ready date': booking.kitchenReadyDate,
    'CRM ID': lead.CRM_LEAD_NUMBER,
  })
    .filter(([, isThere]) => !isThere)
    .map(([name]) => name);
}
