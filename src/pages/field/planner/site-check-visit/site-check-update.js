import { buildUpdate, HAND_OVER_UPDATE_KEYS } from '@services/records/leads/lead-update';
import { writeDate } from '@services/values/dates';
/** Confirms the technical site check for a day. The lead keeps its stage. */
export function siteCheckUpdate(lead, visitDate, sender) {
    return buildUpdate(lead, HAND_OVER_UPDATE_KEYS, {
        ...sender,
        LAST_UPDATE_ACTIVITY: 'SITE_CHECK_CONFIRM_BY_SUPERVISOR',
        TECH_SITE_CHECK_DATE: `${visitDate} ${writeDate(new Date(), 'HH:mm:ss')}`,
        FOLLOWUP_DATE: lead.FOLLOWUP_DATE ?? '',
        SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
        LOST_REASON: '',
    });
}
