import type { LeadInfo } from '@services/records/leads/lead';

type Step = Pick<LeadInfo, 'LAST_UPDATE_ACTIVITY' | 'TECH_SITE_CHECK_DATE'>;

export const NOT_YET_CONFIRMED = 'Not yet confirmed';
export const QUERY_RAISED = 'HO Tech Check team raised query!';

const NOTHING_DONE = {
  isProjectTypeConfirmed: false,
  isFinishTypeConfirmed: false,
  techSiteCheckDone: false,
  TECH_SITE_CHECK_DATE_SUPERVISOR: NOT_YET_CONFIRMED,
  /** A request is pending. */
  HO_TECHCHECK_REQUEST: false,
  HO_TECHCHECK_REQUEST_APPROVED: false,
  HO_TECHCHECK_REQUEST_REJECTED: false,
  BY_PASS_HO_TECH_CHECKFlag: false,
  QueryRaisedFlag: false,
  techCheckValidation: '',
};

/** What the history of the booking stage says has been confirmed, checked and asked for. */
export type BookingState = typeof NOTHING_DONE;

function effectOf(step: Step, state: BookingState): Partial<BookingState> {
  switch (step.LAST_UPDATE_ACTIVITY) {
    case 'PROJECT_TYPE_CONFIRMED':
      return { isProjectTypeConfirmed: true };
    case 'FINISH_TYPE_CONFIRMED':
      return { isFinishTypeConfirmed: true };
    case 'SITE_CHECK_CONFIRM_BY_SUPERVISOR':
      return {
        techSiteCheckDone: true,
        // A later save can repeat the activity, without its date.
        TECH_SITE_CHECK_DATE_SUPERVISOR: step.TECH_SITE_CHECK_DATE || state.TECH_SITE_CHECK_DATE_SUPERVISOR,
      };
    case 'HO_TECHCHECK_REQUEST':
      return { HO_TECHCHECK_REQUEST: true, techCheckValidation: 'HO Tech Check Requested' };
    case 'HO_TECHCHECK_REQUEST_APPROVED':
      return {
        HO_TECHCHECK_REQUEST_APPROVED: true,
        HO_TECHCHECK_REQUEST: false,
        techCheckValidation: 'HO Tech Check Done',
      };
    case 'HO_TECHCHECK_REQUEST_REJECTED':
      return {
        HO_TECHCHECK_REQUEST_REJECTED: true,
        HO_TECHCHECK_REQUEST: false,
        techCheckValidation: 'HO Tech Check Rejected',
      };
    case 'QUERIES':
      if (state.HO_TECHCHECK_REQUEST_APPROVED && state.HO_TECHCHECK_REQUEST_REJECTED) return {};
      return { QueryRaisedFlag: true, techCheckValidation: 'HO Tech Team Raised Query' };
    case 'BY_PASS_HO_TECH_CHECK':
      return { BY_PASS_HO_TECH_CHECKFlag: true, techCheckValidation: 'Bypass HO Tech Check Done' };
    default:
      return {};
  }
}

export const stateAfter = (steps: readonly Step[] = []): BookingState =>
  steps
    .filter(Boolean)
    .reduce<BookingState>((state, step) => ({ ...state, ...effectOf(step, state) }), NOTHING_DONE);

/** Why the tech check can be neither requested nor bypassed now. */
export function techCheckRefusal(state: BookingState): string | undefined {
  if (state.HO_TECHCHECK_REQUEST_APPROVED) return 'HO Tech Check already done !';
  if (state.BY_PASS_HO_TECH_CHECKFlag) return 'Bypass HO Tech Check already done !';
  if (!state.HO_TECHCHECK_REQUEST) return undefined;
  return state.QueryRaisedFlag ? QUERY_RAISED : 'HO Tech Check request raised !';
}
