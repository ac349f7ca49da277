import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { day, type EntriesOf, leadForm } from '@services/records/leads/lead-form';
import { buildUpdate } from '@services/records/leads/lead-update';
import { today } from '@services/values/dates';

/** What the designer records about the first contacts with a customer. */
export const FIRST_CONTACT = leadForm({
  custStoreVisitDate: day('CUST_STORE_VISIT_DATE', 'CUSTOMER_STORE_VISIT_DATE_FORMATED', today),
  custCallingDate: day('CUST_CALLING_DATE', 'CUSTOMER_CALLING_DATE_FORMATED'),
  custCallingRemarks: 'CUST_CALLING_REMARKS',
  scheduleDate: day('SCHEDULED_DATE', 'SCHEDULED_DATE_FORMATED'),
  followUpDate: day('FOLLOWUP_DATE', 'FOLLOWUP_DATE_FORMATED'),
});

type FirstContact = EntriesOf<typeof FIRST_CONTACT>;

// prettier-ignore
const UPDATE_KEYS = [
  'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'BOOK_KITCHEN_DATE',
  'CREATION_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'CUST_STORE_VISIT_DATE', 'CUST_CALLING_DATE',
  'CUST_CALLING_REMARKS', 'EXPECTED_CLOSURE_DATE', 'FINISH_TYPE', 'FINISH_TYPE_OTHER', 'FOLLOWUP_DATE',
  'INSTALLATION_AMOUNT', 'KITCHEN_READY_DATE', 'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON',
  'MONEY_RECEIVED', 'OWNER', 'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS',
  'TECH_SITE_CHECK_DATE', 'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE',
  'KITCHEN_SIZE', 'TARGET_SLA_DATE', 'TARGET_SLA_REASON',
] as const;

export function firstContactUpdate(
  lead: LeadInfo,
  contact: FirstContact,
  step: { CURRENT_STAGE: Stage; LAST_UPDATE_ACTIVITY: string; LAST_UPDATED_BY: string },
) {
  return buildUpdate(lead, UPDATE_KEYS, {
    ...step,
    ...FIRST_CONTACT.send(contact),
    BOOK_KITCHEN_DATE: '',
    LOST_REASON: '',
    TECH_SITE_CHECK_DATE: '',
    TYPE_OF_CONSTRUCTION: '',
    TYPE_OF_SITE: '',
    KITCHEN_SIZE: '',
  });
}
