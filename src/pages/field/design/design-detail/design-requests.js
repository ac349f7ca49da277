import { getTotal } from '@components/design/quotation/amounts';
import { buildUpdate, QUOTATION_UPDATE_KEYS } from '@services/records/leads/lead-update';
import { convertCurrentDate } from '@services/values/dates';
import { DESIGN, getLastUpdateActivity } from './design';
function designValues(lead, design, userId) {
    return {
        ...DESIGN.send(design),
        TOTAL_SITE_VALUE: getTotal(design.amounts),
        ADVANCE_AMOUNT_RECEIVED: Number(lead.ADVANCE_AMOUNT_RECEIVED ?? 0),
        CREATED_BY: lead.CREATED_BY ?? '',
        SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
        TYPE_OF_SITE: String(lead.TYPE_OF_SITE ?? ''),
        LAST_UPDATED_BY: userId,
        PCODE: userId,
        OWNER_GROUP: 'DESIGNER',
        LOST_REASON: '',
        TECH_SITE_CHECK_DATE: '',
    };
}
export function designSave(lead, design, userId) {
    return buildUpdate(lead, QUOTATION_UPDATE_KEYS, {
        ...designValues(lead, design, userId),
        LAST_UPDATE_ACTIVITY: getLastUpdateActivity(design, lead),
        BOOK_KITCHEN_DATE: '',
        DESIGNER_EMP_CODE: '',
    });
}
export function kitchenBooking(lead, design, userId) {
    return buildUpdate(lead, QUOTATION_UPDATE_KEYS, {
        ...designValues(lead, design, userId),
        CURRENT_STAGE: 'BOOK_KITCHEN',
        LAST_UPDATE_ACTIVITY: 'KITCHEN_BOOKING',
        BOOK_KITCHEN_DATE: convertCurrentDate(),
        DESIGNER_EMP_CODE: userId,
    });
}
