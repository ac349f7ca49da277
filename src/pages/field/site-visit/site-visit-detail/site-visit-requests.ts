import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { buildUpdate, sqNameOf } from '@services/records/leads/lead-update';
import { asItCame } from '@services/requests/reader';
import { SITE_VISIT, type SiteVisit } from './site-visit';

// prettier-ignore
const UPDATE_KEYS = [
  'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'BOOK_KITCHEN_DATE',
  'CREATION_DATE', 'CUST_STORE_VISIT_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE',
  'FINISH_TYPE', 'FINISH_TYPE_OTHER', 'FOLLOWUP_DATE', 'INSTALLATION_AMOUNT', 'ISM_DATE', 'KITCHEN_READY_DATE',
  'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LAYOUT_RECEIVED', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER',
  'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS', 'TECH_SITE_CHECK_DATE',
  'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE', 'KITCHEN_SIZE', 'TARGET_SLA_DATE',
  'TARGET_SLA_REASON',
] as const;

export function siteVisitUpdate(
  lead: LeadInfo,
  visit: SiteVisit,
  step: { CURRENT_STAGE: Stage; LAST_UPDATE_ACTIVITY?: string; LAST_UPDATED_BY: string },
) {
  return buildUpdate(lead, UPDATE_KEYS, {
    ...step,
    ...SITE_VISIT.send(visit),
    SQ_NAME: sqNameOf(lead, visit.projectType),
    BOOK_KITCHEN_DATE: '',
    LOST_REASON: '',
    TECH_SITE_CHECK_DATE: '',
    KITCHEN_SIZE: '',
  });
}

/** The update of the customer. It is sent after that of the lead, which may have changed the `SQ_NAME`. */
export function ageAndOccupationUpdate(lead: LeadInfo, visit: SiteVisit, dealerCode: string) {
  const came = asItCame(lead);
  return {
    AGENT_CODE: dealerCode,
    BILLING_NAME: came.BILLING_NAME,
    CRM_LEAD_NUMBER: came.CRM_LEAD_NUMBER,
    CUST_ID: came.CUST_ID,
    SITE_ID: came.SITE_ID,
    SQ_NAME: came.SQ_NAME,
    PROJECT_PRIORITY: came.PROJECT_PRIORITY,
    CUSTOMER_AGE: visit.customerAgeTodo,
    CUSTOMER_OCCUPATION: visit.customerOccupationTodo,
    EMAIL: came.EMAIL,
  };
}
