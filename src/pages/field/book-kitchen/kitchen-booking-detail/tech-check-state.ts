import { type TechCheck, techCheckAfter } from '@services/records/book-kitchen/tech-check';
import type { LeadInfo } from '@services/records/leads/lead';

type Step = Pick<LeadInfo, 'LAST_UPDATE_ACTIVITY' | 'TECH_SITE_CHECK_DATE'>;

export const NOT_YET_CONFIRMED = 'Not yet confirmed';
export const QUERY_RAISED = 'HO Tech Check team raised query!';

/** Reads from the history of the booking stage what has been confirmed, checked and requested. */
export function stateAfter(history: readonly Step[] = []) {
  const steps = history.filter(Boolean);
  const named = (activity: string) => steps.filter((step) => step.LAST_UPDATE_ACTIVITY === activity);
  const siteChecks = named('SITE_CHECK_CONFIRM_BY_SUPERVISOR');
  // A later save can repeat this activity without its date, so the last step with a date counts.
  const dated = siteChecks.findLast((step) => step.TECH_SITE_CHECK_DATE);
  return {
    isProjectTypeConfirmed: named('PROJECT_TYPE_CONFIRMED').length > 0,
    isFinishTypeConfirmed: named('FINISH_TYPE_CONFIRMED').length > 0,
    techSiteCheckDone: siteChecks.length > 0,
    TECH_SITE_CHECK_DATE_SUPERVISOR: dated?.TECH_SITE_CHECK_DATE ?? NOT_YET_CONFIRMED,
    ...techCheckAfter(steps),
  };
}

export type BookingState = ReturnType<typeof stateAfter>;

/** Why the tech check can be neither requested nor bypassed now. */
export function techCheckRefusal(state: TechCheck): string | undefined {
  if (state.HO_TECHCHECK_REQUEST_APPROVED) return 'HO Tech Check already done !';
  if (state.BY_PASS_HO_TECH_CHECKFlag) return 'Bypass HO Tech Check already done !';
  if (!state.HO_TECHCHECK_REQUEST) return undefined;
  return state.QueryRaisedFlag ? QUERY_RAISED : 'HO Tech Check request raised !';
}
