export function ok(USER_DATA = '', more = {}) {
    return { SUCCESS: '1', RESPONSE_MESSAGE: 'OK', USER_DATA, ...more };
}
/** A refusal with status 200. */
export function no(reason) {
    return { SUCCESS: '0', RESPONSE_MESSAGE: 'FAILED', USER_DATA: reason };
}
/** A refusal with an error status. Throw it, from however deep. */
export class Refusal extends Error {
    status;
    constructor(reason, status = 400) {
        super(reason);
        this.status = status;
    }
}
/** One page of a list, with the total. */
export function paged(rows, limit, offset) {
    const start = Number(offset ?? 0);
    return ok(rows.slice(start, start + Number(limit ?? rows.length)), { TOTAL_LEAD_COUNT: rows.length });
}
export function masterRows(values) {
    return values.map((VALUE, index) => ({ ID: String(index + 1), VALUE }));
}
/** The filter that a request carries in its `PARAM` and `VALUE` lists. */
export function filterOf(body) {
    return Object.fromEntries((body.PARAM ?? []).map(({ KEY }, index) => [KEY, String(body.VALUE?.[index]?.KEY)]));
}
