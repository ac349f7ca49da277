import { buildUpdate, RM_UPDATE_KEYS } from '@services/records/leads/lead-update';
// prettier-ignore
const UPDATE_KEYS = [
    'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'BOOK_KITCHEN_DATE',
    'CREATION_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE', 'FINISH_TYPE',
    'FINISH_TYPE_OTHER', 'FOLLOWUP_DATE', 'INSTALLATION_AMOUNT', 'KITCHEN_READY_DATE', 'LAST_UPDATED_BY',
    'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER', 'PROJECT_TYPE', 'REMARKS', 'SCHEDULED_DATE',
    'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS', 'TECH_SITE_CHECK_DATE', 'TOTAL_SITE_VALUE', 'UPDATION_DATE',
    'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE', 'KITCHEN_SIZE', 'TARGET_SLA_DATE', 'TARGET_SLA_REASON',
];
/** Marks a lead as lost; it keeps its stage. */
export function lostUpdate(lead, loss, channel) {
    const step = { ...loss, LAST_UPDATE_ACTIVITY: 'LOST_STATUS_UPDATE', STATUS: 'LOST' };
    if (channel === 'rm')
        return buildUpdate(lead, RM_UPDATE_KEYS, step);
    return buildUpdate(lead, UPDATE_KEYS, {
        ...step,
        FOLLOWUP_DATE: lead.FOLLOWUP_DATE_FORMATED ?? '',
        SCHEDULED_DATE: lead.SCHEDULED_DATE_FORMATED ?? '',
        BOOK_KITCHEN_DATE: '',
        TECH_SITE_CHECK_DATE: '',
        TYPE_OF_CONSTRUCTION: '',
        TYPE_OF_SITE: '',
        KITCHEN_SIZE: '',
    });
}
