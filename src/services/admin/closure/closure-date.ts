import { shownDay } from '../../values/dates';
import { textOf } from '../../values/held';
import type { SiteRecord } from '../sites/site-record';

/**
 * The last expected closure date among the history rows of one stage, and where it was recorded. Earlier ones don't count,
 * nor does a last one that was saved without a day.
 */
export function lastClosureDate(steps: readonly SiteRecord[]) {
  const step = steps.findLast((row) =>
    textOf(row.LAST_UPDATE_ACTIVITY).includes('EXPECTED_CLOSURE_DATE_UPDATE'),
  );
  const EXPECTED_CLOSURE_DATE = shownDay(step?.EXPECTED_CLOSURE_DATE);
  return step && EXPECTED_CLOSURE_DATE
    ? { EXPECTED_CLOSURE_DATE, STAGE: textOf(step.CURRENT_STAGE) }
    : undefined;
}

/** Each stage wants a date of its own: whether the last one in these rows was recorded in the site's present stage. */
export function expectedDateExist(steps: readonly SiteRecord[], site: SiteRecord): boolean {
  return lastClosureDate(steps)?.STAGE === textOf(site.CURRENT_STAGE);
}
