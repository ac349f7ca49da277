import type { LeadInfo } from '@services/records/lead';
import { buildUpdate } from '@services/records/lead-update';
import { writeDate } from '@services/values/dates';

// prettier-ignore
const UPDATE_KEYS = [
  'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOK_KITCHEN_DATE', 'CREATION_DATE',
  'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE', 'FINISH_TYPE', 'FINISH_TYPE_OTHER',
  'FOLLOWUP_DATE', 'KITCHEN_READY_DATE', 'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON',
  'MONEY_RECEIVED', 'OWNER', 'OWNER_GROUP', 'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME',
  'STATUS', 'TECH_SITE_CHECK_DATE', 'TOTAL_SITE_VALUE', 'UPDATION_DATE',
] as const;

/** Confirms the technical site check for a day. The lead keeps its stage. */
export function siteCheckUpdate(
  lead: LeadInfo,
  visitDate: string,
  sender: { AGENT_CODE: string; LAST_UPDATED_BY: string },
) {
  return buildUpdate(lead, UPDATE_KEYS, {
    ...sender,
    LAST_UPDATE_ACTIVITY: 'SITE_CHECK_CONFIRM_BY_SUPERVISOR',
    TECH_SITE_CHECK_DATE: `${visitDate} ${writeDate(new Date(), 'HH:mm:ss')}`,
    FOLLOWUP_DATE: lead.FOLLOWUP_DATE ?? '',
    SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
    LOST_REASON: '',
  });
}
