import type { LeadInfo } from '@services/records/leads/lead';
import { buildUpdate, HAND_OVER_UPDATE_KEYS } from '@services/records/leads/lead-update';
import { writeDate } from '@services/values/dates';

/** Confirms the technical site check for a day. The lead keeps its stage. */
export function siteCheckUpdate(
  lead: LeadInfo,
  visitDate: string,
  sender: { AGENT_CODE: string; LAST_UPDATED_BY: string },
) {
  return buildUpdate(lead, HAND_OVER_UPDATE_KEYS, {
    ...sender,
    LAST_UPDATE_ACTIVITY: 'SITE_CHECK_CONFIRM_BY_SUPERVISOR',
    TECH_SITE_CHECK_DATE: `${visitDate} ${writeDate(new Date(), 'HH:mm:ss')}`,
    LOST_REASON: '',
  });
}
