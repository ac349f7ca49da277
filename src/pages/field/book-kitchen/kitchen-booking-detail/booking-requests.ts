import { amountsUpdate } from '@components/design/quotation/amounts-update';
import type { LeadInfo } from '@services/records/leads/lead';
import {
  buildUpdate,
  HAND_OVER_UPDATE_KEYS,
  type LeadUpdateRequest,
  sqNameOf,
} from '@services/records/leads/lead-update';
import { wholeTeam } from '@services/records/leads/workflow-record';
import { asItCame } from '@services/requests/reader';
import { type Booking, bookingFields, getLastUpdateActivity } from './booking';

/** The typed words for an "Others" finish, or the stored ones while the finish stays the same. */
const othersTextOf = (booking: Booking, lead: LeadInfo, finishType?: string) =>
  booking.othersText || (finishType === lead.FINISH_TYPE && lead.FINISH_TYPE_OTHER) || '';

export function bookingSave(
  lead: LeadInfo,
  booking: Booking,
  userId: string,
  activity?: string,
): LeadUpdateRequest {
  const came = asItCame(lead);
  const FINISH_TYPE = booking.finishType.trim() || came.FINISH_TYPE;
  return amountsUpdate(lead, booking.amounts, userId, {
    ...bookingFields(booking),
    LAST_UPDATE_ACTIVITY: activity ?? getLastUpdateActivity(booking, lead),
    PROJECT_TYPE: booking.projectType || came.PROJECT_TYPE,
    SQ_NAME: sqNameOf(lead, booking.projectType || lead.PROJECT_TYPE),
    FINISH_TYPE,
    FINISH_TYPE_OTHER: othersTextOf(booking, came, FINISH_TYPE),
  });
}

export function approvalRequest(lead: LeadInfo, booking: Booking, userId: string): LeadUpdateRequest {
  return {
    ...bookingSave(lead, booking, userId, 'INITIATE D&O_APPROVAL'),
    ...wholeTeam('D&O'),
    CURRENT_STAGE: 'D&O_APPROVAL',
  };
}

export function techCheckBypass(lead: LeadInfo, booking: Booking, userId: string): LeadUpdateRequest {
  return amountsUpdate(lead, booking.amounts, userId, {
    LAST_UPDATE_ACTIVITY: 'BY_PASS_HO_TECH_CHECK',
    FINISH_TYPE_OTHER: othersTextOf(booking, lead, lead.FINISH_TYPE),
    FOLLOWUP_DATE: booking.followUpDate,
    // A bypass sends neither of these.
    CREATED_BY: undefined,
    OWNER_GROUP: undefined,
  });
}

export function techCheckRequest(lead: LeadInfo, userId: string): LeadUpdateRequest {
  return buildUpdate(lead, HAND_OVER_UPDATE_KEYS, {
    ...wholeTeam('TC'),
    LAST_UPDATED_BY: userId,
    LAST_UPDATE_ACTIVITY: 'HO_TECHCHECK_REQUEST',
    LOST_REASON: '',
  });
}
