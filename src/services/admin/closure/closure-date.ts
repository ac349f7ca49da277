import { shownDay } from '../../values/dates';
import { textOf } from '../../values/held';
import type { SiteRecord } from '../sites/site-record';

/**
 * The expected closure date that was saved last in the history rows of one stage, and the stage in which it
 * was saved. If that last entry has no day, there is none: earlier ones don't count.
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

/** Whether the last date was saved in the site's present stage, since each stage needs one of its own. */
export function expectedDateExist(steps: readonly SiteRecord[], site: SiteRecord): boolean {
  return lastClosureDate(steps)?.STAGE === textOf(site.CURRENT_STAGE);
}
