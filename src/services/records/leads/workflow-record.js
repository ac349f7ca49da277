import { ApiEndpoints } from '../../requests/api-endpoints';
import { asItCame } from '../../requests/reader';
// prettier-ignore
const FULL_FORM = [
    'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOK_KITCHEN_DATE', 'CREATION_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE',
    'CUST_ID', 'DC_DELIVERY_DATE', 'DC_VALIDATION_REQUIREMENTS', 'FOLLOWUP_DATE', 'KITCHEN_READY_DATE',
    'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER', 'OWNER_GROUP', 'PROJECT_TYPE',
    'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'STATUS', 'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'HO_TECH_REJECTED_REASON',
    'SUBMISSION_TYPE', 'REMARKS', 'DC_REFERBACK_REMARKS',
];
// prettier-ignore
const SHORT_FORM = [
    'SITE_ID', 'CUST_ID', 'AGENT_CODE', 'PROJECT_TYPE', 'SITE_TYPE', 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'CURRENT_STAGE',
    'OWNER', 'CRM_LEAD_NUMBER', 'LAST_UPDATE_ACTIVITY', 'TOTAL_SITE_VALUE', 'MONEY_RECEIVED', 'CREATION_DATE',
    'UPDATION_DATE', 'LAST_UPDATED_BY', 'STATUS', 'LOST_REASON', 'BOOK_KITCHEN_DATE', 'KITCHEN_READY_DATE',
    'DC_DELIVERY_DATE', 'OWNER_GROUP', 'DC_VALIDATION_REQUIREMENTS', 'SUBMISSION_TYPE', 'REMARKS',
];
export const designerOf = (lead) => ({ OWNER: lead.AGENT_CODE, OWNER_GROUP: 'DESIGNER' });
export const wholeTeam = (team) => ({ OWNER: team, OWNER_GROUP: team });
function fieldsOf(step, lead) {
    const { BOOK_KITCHEN_DATE } = lead;
    switch (step.activity) {
        case 'DC_VALIDATION':
            return {
                ...wholeTeam('DC'),
                KITCHEN_READY_DATE: step.kitchenReadyDate,
                SUBMISSION_TYPE: step.submissionType,
                REMARKS: step.remarks,
                DC_DELIVERY_DATE: '',
                DC_VALIDATION_REQUIREMENTS: '',
            };
        case 'DC_RE-ASSIGNMENT':
            return { OWNER: step.member, DC_REFERBACK_REMARKS: '' };
        case 'TC_RE-ASSIGNMENT':
        case 'OL_RE-ASSIGNMENT':
            return { OWNER: step.member };
        case 'DC_REFER_BACK':
            return { ...designerOf(lead), DC_REFERBACK_REMARKS: step.reason };
        case 'HO_TECHCHECK_REQUEST_REJECTED':
            return { ...designerOf(lead), HO_TECH_REJECTED_REASON: step.reason };
        case 'DC_APPROVED':
        case 'HO_TECHCHECK_REQUEST_APPROVED':
            return designerOf(lead);
        case 'LOG_ORDER':
            return { ...wholeTeam('OL'), CURRENT_STAGE: 'ORDER_LOGGING', BOOK_KITCHEN_DATE };
        case 'QUERIES':
            return { ...(step.to ?? designerOf(lead)), ...(step.keepsBookingDate && { BOOK_KITCHEN_DATE }) };
    }
}
/** The record of a hand-over of a lead or a desk's row. The short form copies the row untouched, nulls included. */
export function workflowRecord(lead, step, userId) {
    const isShort = step.activity === 'TC_RE-ASSIGNMENT' || step.activity === 'OL_RE-ASSIGNMENT';
    const values = {
        ...asItCame(lead),
        ...(!isShort && {
            APP_ID: ApiEndpoints.appName,
            APP_VERSION: ApiEndpoints.appVersion,
            BOOK_KITCHEN_DATE: '',
            LOST_REASON: '',
            KITCHEN_READY_DATE: lead.KITCHEN_READY_DATE ?? '',
            // An earlier reason is not sent again.
            DC_REFERBACK_REMARKS: undefined,
            HO_TECH_REJECTED_REASON: undefined,
        }),
        LAST_UPDATED_BY: userId,
        LAST_UPDATE_ACTIVITY: step.activity,
        ...fieldsOf(step, lead),
    };
    const keys = (isShort ? SHORT_FORM : FULL_FORM).filter((key) => values[key] !== undefined);
    return Object.fromEntries(keys.map((key) => [key, values[key]]));
}
