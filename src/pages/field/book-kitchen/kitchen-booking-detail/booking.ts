import {
  AMOUNTS,
  checkQuotationFieldInputs,
  isQuoted,
  totalWith,
} from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import { day, type EntriesOf, field, leadForm } from '@services/records/leads/lead-form';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { asItCame } from '@services/requests/reader';
import { amountText } from '@services/values/amounts';
import type { Needs } from '@services/values/needs';
import type { BookingState } from './tech-check-state';

/** Project type and finish type stay empty until they are confirmed, although the lead has values. */
export function confirmedTypes(lead?: LeadInfo, state?: BookingState) {
  return {
    projectType: (state?.isProjectTypeConfirmed && lead?.PROJECT_TYPE) || '',
    finishType: (state?.isFinishTypeConfirmed && !isProjectTypeSmall(lead) && lead?.FINISH_TYPE) || '',
  };
}

const BOOKING = {
  othersText: 'FINISH_TYPE_OTHER',
  followUpDate: day('FOLLOWUP_DATE', 'FOLLOWUP_DATE_FORMATED'),
  kitchenReadyDate: day('KITCHEN_READY_DATE', 'KITCHEN_READY_DATE_FORMATED'),
  selectedOrder: 'TYPE_OF_ORDER',
  selectedCatelogue: 'TYPE_OF_CATALOUGE',
  scheme1: 'SCHEME_1',
  scheme2: 'SCHEME_2',
  amounts: AMOUNTS,
} as const;

/**
 * The table of the booking form. Its update leaves out project type and finish type: each is saved by a step
 * of its own, as soon as it is chosen.
 */
export function bookingForm(state: () => BookingState | undefined) {
  const confirmed = (type: 'projectType' | 'finishType') =>
    field({ read: (lead) => confirmedTypes(lead, state())[type], send: () => ({}) });
  return leadForm({ projectType: confirmed('projectType'), finishType: confirmed('finishType'), ...BOOKING });
}

export type Booking = EntriesOf<ReturnType<typeof bookingForm>>;

/** The members that a save sends as they were entered. */
export const bookingFields = (booking: Booking) => leadForm(BOOKING).send(booking);

export function getLastUpdateActivity(booking: Booking, lead: LeadInfo): string | undefined {
  if (booking.followUpDate !== (lead.FOLLOWUP_DATE ?? '')) return 'FOLLOWUP_DATE_UPDATE';
  if (String(totalWith(booking.amounts, lead)) !== amountText(lead.TOTAL_SITE_VALUE))
    return 'QUOTATION_COLLECTED';
  return asItCame(lead).LAST_UPDATE_ACTIVITY;
}

interface SendFacts {
  ownerShipFlag: boolean;
  isSiteCheckConfirmed: unknown;
  isVisited: unknown;
}

/**
 * What the lead needs before it goes to D&O approval. Total and catalogue must be saved, while the order type
 * only has to be chosen.
 */
export function needsForSend(booking: Booking, lead: LeadInfo, facts: SendFacts): Needs {
  const needs: Needs = isProjectTypeSmall(lead)
    ? { 'saved amounts': isQuoted(lead), 'the lead back with the dealer': facts.ownerShipFlag }
    : {
        'project type': booking.projectType,
        'finish type': booking.finishType,
        'type of order': booking.selectedOrder,
        'a saved catalogue': lead.TYPE_OF_CATALOUGE,
        'scheme 1': booking.scheme1,
        'both amounts': !checkQuotationFieldInputs(booking.amounts),
        'the supervisor’s site check': facts.isSiteCheckConfirmed,
        'the supervisor’s site visit images': facts.isVisited,
      };
  return { ...needs, 'kitchen ready date': booking.kitchenReadyDate, 'CRM ID': lead.CRM_LEAD_NUMBER };
}
