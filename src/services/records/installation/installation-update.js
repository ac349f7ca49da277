import { buildUpdate } from '../leads/lead-update';
// prettier-ignore
const KEYS = [
    'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'BOOK_KITCHEN_DATE',
    'CREATED_BY', 'CREATION_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE',
    'FINISH_TYPE', 'FINISH_TYPE_OTHER', 'FOLLOWUP_DATE', 'INSTALLATION_AMOUNT', 'KITCHEN_READY_DATE',
    'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER', 'OWNER_GROUP', 'PCODE',
    'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS', 'TECH_SITE_CHECK_DATE',
    'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE', 'KITCHEN_SIZE', 'TARGET_SLA_DATE',
    'TARGET_SLA_REASON', 'INSTALLATION_PHASE',
];
/** The update of a lead from its dispatch on. `OWNER_GROUP` goes only where the step names it. */
export function installationUpdate(lead, userId, step) {
    return buildUpdate(lead, KEYS, {
        CREATED_BY: lead.CREATED_BY ?? '',
        EXPECTED_CLOSURE_DATE: lead.EXPECTED_CLOSURE_DATE_FORMATTED ?? '',
        FOLLOWUP_DATE: lead.FOLLOWUP_DATE ?? '',
        SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
        TECH_SITE_CHECK_DATE: lead.TECH_SITE_CHECK_DATE ?? '',
        TYPE_OF_CONSTRUCTION: lead.TYPE_OF_CONSTRUCTION ?? '',
        TYPE_OF_SITE: lead.TYPE_OF_SITE ?? '',
        KITCHEN_SIZE: lead.KITCHEN_SIZE ?? '',
        LAST_UPDATED_BY: userId,
        PCODE: userId,
        LOST_REASON: '',
        OWNER_GROUP: undefined,
        ...step,
    });
}
