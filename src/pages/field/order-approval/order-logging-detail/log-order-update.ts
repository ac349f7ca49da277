import type { LeadInfo } from '@services/records/lead';
import { buildUpdate, type LeadUpdateRequest } from '@services/records/lead-update';
import { wholeTeam } from '@services/records/workflow/workflow-record';
import { backEndDate } from '@services/values/dates';

// prettier-ignore
const KEYS = [
  'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOK_KITCHEN_DATE', 'CREATION_DATE',
  'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE', 'FINISH_TYPE', 'FINISH_TYPE_OTHER',
  'FOLLOWUP_DATE', 'KITCHEN_READY_DATE', 'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED',
  'OWNER', 'OWNER_GROUP', 'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS',
  'TECH_SITE_CHECK_DATE', 'TOTAL_SITE_VALUE', 'UPDATION_DATE',
] as const;

/** Gives the lead to the order-logging desk, with the total as it is stored. */
export function logOrderUpdate(lead: LeadInfo, userId: string): LeadUpdateRequest {
  return buildUpdate(lead, KEYS, {
    ...wholeTeam('OL'),
    FOLLOWUP_DATE: backEndDate(lead.FOLLOWUP_DATE_FORMATED),
    KITCHEN_READY_DATE: backEndDate(lead.KITCHEN_READY_DATE_FORMATED),
    SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
    TECH_SITE_CHECK_DATE: lead.TECH_SITE_CHECK_DATE ?? '',
    TOTAL_SITE_VALUE: Number(lead.TOTAL_SITE_VALUE ?? 0),
    LAST_UPDATED_BY: userId,
    LAST_UPDATE_ACTIVITY: 'LOG_ORDER',
    LOST_REASON: '',
  });
}
