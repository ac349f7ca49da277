import { buildUpdate, sqNameOf } from '@services/records/leads/lead-update';
import { SITE_VISIT } from './site-visit';
// prettier-ignore
const UPDATE_KEYS = [
    'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'BOOK_KITCHEN_DATE',
    'CREATION_DATE', 'CUST_STORE_VISIT_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE',
    'FINISH_TYPE', 'FINISH_TYPE_OTHER', 'FOLLOWUP_DATE', 'INSTALLATION_AMOUNT', 'ISM_DATE', 'KITCHEN_READY_DATE',
    'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LAYOUT_RECEIVED', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER',
    'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS', 'TECH_SITE_CHECK_DATE',
    'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE', 'KITCHEN_SIZE', 'TARGET_SLA_DATE',
    'TARGET_SLA_REASON',
];
export function siteVisitUpdate(lead, visit, step) {
    return buildUpdate(lead, UPDATE_KEYS, {
        ...step,
        ...SITE_VISIT.send(visit),
        SQ_NAME: sqNameOf(lead, visit.projectType),
        SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
        BOOK_KITCHEN_DATE: '',
        LOST_REASON: '',
        TECH_SITE_CHECK_DATE: '',
        KITCHEN_SIZE: '',
    });
}
/** Follows the lead's update, which may have renamed the lead. */
export function ageAndOccupationUpdate(lead, visit, dealerCode) {
    return {
        AGENT_CODE: dealerCode,
        BILLING_NAME: lead.BILLING_NAME,
        CRM_LEAD_NUMBER: lead.CRM_LEAD_NUMBER,
        CUST_ID: lead.CUST_ID,
        SITE_ID: lead.SITE_ID,
        SQ_NAME: lead.SQ_NAME,
        PROJECT_PRIORITY: lead.PROJECT_PRIORITY,
        CUSTOMER_AGE: visit.customerAgeTodo,
        CUSTOMER_OCCUPATION: visit.customerOccupationTodo,
        EMAIL: lead.EMAIL,
    };
}
