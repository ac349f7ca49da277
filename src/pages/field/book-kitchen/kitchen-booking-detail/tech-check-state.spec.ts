import { describe, expect, it } from 'vitest';
import { stateAfter, techCheckRefusal } from './tech-check-state';

const REQUEST = 'HO_TECHCHECK_REQUEST';
const [APPROVED, REJECTED] = [`${REQUEST}_APPROVED`, `${REQUEST}_REJECTED`];
const BYPASS = 'BY_PASS_HO_TECH_CHECK';

describe('the tech check of a booking', () => {
  it.each([
    [[], '', undefined],
    [[REQUEST], 'HO Tech Check Requested', 'HO Tech Check request raised !'],
    [[REQUEST, 'QUERIES'], 'HO Tech Team Raised Query', 'HO Tech Check team raised query!'],
    [['QUERIES'], 'HO Tech Team Raised Query', undefined],
    [[REQUEST, REJECTED], 'HO Tech Check Rejected', undefined],
    [[APPROVED, REJECTED, 'QUERIES'], 'HO Tech Check Rejected', 'HO Tech Check already done !'],
    [[BYPASS], 'Bypass HO Tech Check Done', 'Bypass HO Tech Check already done !'],
    [[BYPASS, APPROVED], 'HO Tech Check Done', 'HO Tech Check already done !'],
  ])('after %j', (activities: string[], status, refusal) => {
    const state = stateAfter(activities.map((LAST_UPDATE_ACTIVITY) => ({ LAST_UPDATE_ACTIVITY })));
    expect([state.techCheckValidation, techCheckRefusal(state)]).toEqual([status, refusal]);
  });

  it('keeps the confirmed day of the site check when a later save repeats the activity without it', () => {
    const confirmed = (TECH_SITE_CHECK_DATE: string) => ({
      LAST_UPDATE_ACTIVITY: 'SITE_CHECK_CONFIRM_BY_SUPERVISOR',
      TECH_SITE_CHECK_DATE,
    });
    const state = stateAfter([confirmed('2026-03-09 11:30:00'), confirmed('')]);
    expect(state.TECH_SITE_CHECK_DATE_SUPERVISOR).toBe('2026-03-09 11:30:00');
  });
});
