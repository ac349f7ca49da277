import { format } from 'date-fns';
import { day } from "../../../dates.js";
function colourOf({ TARGET_SLA_DATE: target }) {
    if (!target)
        return 'NO COLOR';
    if (target < day())
        return 'RED';
    if (target <= day(2))
        return 'YELLOW';
    return target <= day(7) ? 'NO COLOR' : 'GREEN';
}
/** A site, or a row of its history, as the administrator build reads it. */
export function siteRow(site) {
    return {
        COLOR_CODE: colourOf(site),
        IBNUMBER: '',
        BUDGET: '',
        SCHEDULED_DATE_FORMATED: site.SCHEDULED_DATE,
        FOLLOWUP_DATE_FORMATED: site.FOLLOWUP_DATE,
        KITCHEN_READY_DATE_FORMATED: site.KITCHEN_READY_DATE,
        EXPECTED_CLOSURE_DATE_FORMATTED: site.EXPECTED_CLOSURE_DATE,
        TECH_SITE_CHECK_DATE_FORMATED: site.TECH_SITE_CHECK_DATE,
        CONFIRMED_READY_DATE_FORMATED: site.CONFIRMED_READY_DATE,
        ...site,
        UPDATION_DATE_FORMATED: site.UPDATION_DATE ? format(new Date(site.UPDATION_DATE), 'dd-MMM-yyyy') : '',
    };
}
/** The rows of a list reply. */
export const siteRows = (sites) => sites.map((site, INDEX) => ({ ...siteRow(site), INDEX }));
