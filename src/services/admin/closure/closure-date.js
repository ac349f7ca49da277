import { shownDay } from '../../values/dates';
import { textOf } from '../../values/held';
/** The last expected closure date among the history rows of one stage. Earlier ones don't count. */
export function lastClosureDate(steps) {
    const step = steps.findLast((row) => textOf(row.LAST_UPDATE_ACTIVITY).includes('EXPECTED_CLOSURE_DATE_UPDATE'));
    return (step && {
        EXPECTED_CLOSURE_DATE: shownDay(step.EXPECTED_CLOSURE_DATE),
        STAGE: textOf(step.CURRENT_STAGE),
    });
}
/** Each stage wants a date of its own: whether the last one in these rows was recorded in the site's present stage. */
export function expectedDateExist(steps, site) {
    return lastClosureDate(steps)?.STAGE === textOf(site.CURRENT_STAGE);
}
