import { compareDates, shownDay } from '@services/values/dates';
import { rowsContaining } from '@services/values/sorting';
/** "YYYY-MM-DD", whatever the service puts behind it. */
export const dayOf = (row) => (row.VISIT_TYPE ? (row.VISIT_DATE_FROM ?? '').slice(0, 10) : '');
/** A visit that is past can't be changed any more. */
export const showeditIcon = (row) => compareDates(dayOf(row));
/** What is not past and has the text in its SQ name; failing that in its customer's name, then in its site id. */
export function searchRows(rows, text) {
    const open = rows.filter(showeditIcon);
    const fields = ['SQ_NAME', 'CUSTOMER_NAME', 'SITE_ID'];
    return fields.map((field) => rowsContaining(open, [field], text)).find((found) => found.length) ?? [];
}
/** The form starts from the day that is selected on the strip, which need not be the visit's own. */
export function visitPlanParam(row, selected) {
    const visit = row.VISIT_TYPE ? row : undefined;
    return {
        name: row.SQ_NAME ?? '',
        siteId: row.SITE_ID,
        date: shownDay(selected),
        iosDate: selected.toISOString(),
        visitType: row.VISIT_TYPE,
        visitId: visit?.VISIT_ID ?? 0,
        carpenderAssigned: visit?.CARPENTER_ASSIGNED,
        carpenderAssignedId: visit?.CARPENTER_ID,
        selfVisitTime: row.VISIT_TYPE === 'CARPENTER_VISIT' ? '' : (visit?.visitTime ?? ''),
        selectedList: row,
    };
}
