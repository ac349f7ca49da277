import type { LeadInfo } from '@services/records/leads/lead';
import {
  buildUpdate,
  HAND_OVER_UPDATE_KEYS,
  type LeadUpdateRequest,
} from '@services/records/leads/lead-update';
import { wholeTeam } from '@services/records/leads/workflow-record';
import { keptAmount } from '@services/values/amounts';
import { backEndDate } from '@services/values/dates';

/** Gives the lead to the order-logging desk, with the total as it is stored. */
export function logOrderUpdate(lead: LeadInfo, userId: string): LeadUpdateRequest {
  return buildUpdate(lead, HAND_OVER_UPDATE_KEYS, {
    ...wholeTeam('OL'),
    FOLLOWUP_DATE: backEndDate(lead.FOLLOWUP_DATE_FORMATED),
    KITCHEN_READY_DATE: backEndDate(lead.KITCHEN_READY_DATE_FORMATED),
    TOTAL_SITE_VALUE: keptAmount(lead.TOTAL_SITE_VALUE),
    LAST_UPDATED_BY: userId,
    LAST_UPDATE_ACTIVITY: 'LOG_ORDER',
    LOST_REASON: '',
  });
}
