import { amountsUpdate } from '@components/design/quotation/amounts-update';
import { buildUpdate, HAND_OVER_UPDATE_KEYS, sqNameOf, } from '@services/records/leads/lead-update';
import { wholeTeam } from '@services/records/leads/workflow-record';
import { bookingFields, getLastUpdateActivity } from './booking';
/** The stored words for an "Others" finish stay for as long as the finish does. */
const othersTextOf = (booking, lead, finishType) => booking.othersText || (finishType === lead.FINISH_TYPE && lead.FINISH_TYPE_OTHER) || '';
export function bookingSave(lead, booking, userId, activity) {
    const PROJECT_TYPE = booking.projectType || (lead.PROJECT_TYPE ?? '');
    const FINISH_TYPE = booking.finishType.trim() || lead.FINISH_TYPE;
    return amountsUpdate(lead, booking.amounts, userId, {
        ...bookingFields(booking),
        LAST_UPDATE_ACTIVITY: activity ?? getLastUpdateActivity(booking, lead),
        PROJECT_TYPE,
        SQ_NAME: sqNameOf(lead, PROJECT_TYPE),
        FINISH_TYPE,
        FINISH_TYPE_OTHER: othersTextOf(booking, lead, FINISH_TYPE),
        TECH_SITE_CHECK_DATE: '',
    });
}
export function approvalRequest(lead, booking, userId) {
    return {
        ...bookingSave(lead, booking, userId, 'INITIATE D&O_APPROVAL'),
        ...wholeTeam('D&O'),
        CURRENT_STAGE: 'D&O_APPROVAL',
    };
}
export function techCheckBypass(lead, booking, userId) {
    return amountsUpdate(lead, booking.amounts, userId, {
        LAST_UPDATE_ACTIVITY: 'BY_PASS_HO_TECH_CHECK',
        FINISH_TYPE_OTHER: othersTextOf(booking, lead, lead.FINISH_TYPE),
        FOLLOWUP_DATE: booking.followUpDate,
        TECH_SITE_CHECK_DATE: '',
        // Not sent with a bypass.
        CREATED_BY: undefined,
        OWNER_GROUP: undefined,
    });
}
export function techCheckRequest(lead, userId) {
    return buildUpdate(lead, HAND_OVER_UPDATE_KEYS, {
        ...wholeTeam('TC'),
        FOLLOWUP_DATE: lead.FOLLOWUP_DATE ?? '',
        SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
        TECH_SITE_CHECK_DATE: lead.TECH_SITE_CHECK_DATE ?? '',
        LAST_UPDATED_BY: userId,
        LAST_UPDATE_ACTIVITY: 'HO_TECHCHECK_REQUEST',
        LOST_REASON: '',
    });
}
