import { buildUpdate, QUOTATION_UPDATE_KEYS } from '@services/records/leads/lead-update';
const DISPATCH_KEYS = QUOTATION_UPDATE_KEYS.filter((key) => key !== 'DESIGNER_EMP_CODE');
const SAVE_KEYS = DISPATCH_KEYS.filter((key) => key !== 'CREATED_BY' && key !== 'OWNER_GROUP' && key !== 'PCODE');
export function followUpSave(lead, followUpDate, userId) {
    return buildUpdate(lead, SAVE_KEYS, {
        LAST_UPDATE_ACTIVITY: 'FOLLOWUP_DATE_UPDATE',
        LAST_UPDATED_BY: userId,
        FOLLOWUP_DATE: followUpDate,
        SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
        TECH_SITE_CHECK_DATE: '',
        LOST_REASON: '',
    });
}
export function dispatchMove(lead, userId) {
    return buildUpdate(lead, DISPATCH_KEYS, {
        CURRENT_STAGE: 'DISPATCH',
        LAST_UPDATE_ACTIVITY: 'INITIATE_DISPATCH',
        OWNER_GROUP: 'DESIGNER',
        LAST_UPDATED_BY: userId,
        PCODE: userId,
        LOST_REASON: '',
        ...emptyIfAbsent(lead, 'CREATED_BY', 'FOLLOWUP_DATE', 'SCHEDULED_DATE', 'TECH_SITE_CHECK_DATE'),
        ...emptyIfAbsent(lead, 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE', 'KITCHEN_SIZE'),
    });
}
const emptyIfAbsent = (lead, ...fields) => Object.fromEntries(fields.map((field) => [field, lead[field] ?? '']));
