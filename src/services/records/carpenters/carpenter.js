import { day, id, list, optional, record, text } from '../../requests/reader';
/** "YYYY-MM-DD" */
const dayAlone = { read: (value) => day.read(value)?.slice(0, 10), absent: () => '' };
const visit = record({
    SITE_ID: text,
    SUPERVISOR_ID: text,
    VISIT_DATE_FROM: dayAlone,
    VISIT_TIME_FROM: text,
    VISIT_TIME_TO: text,
    /** The reason. */
    NAME: text,
    HELPER_ASSIGNED: text,
});
/** A carpenter as the roster returns it. */
export const carpenter = record({
    CARPENTER_ID: id,
    CARPENTER_ADDRESS: text,
    CARPENTER_EMAIL: text,
    CARPENTER_JOINING_DATE: text,
    CARPENTER_MOBILE: text,
    CARPENTER_NAME: text,
    CARPENTER_TYPE: text,
    CREATED_BY: text,
    CARPENTER_CITY: optional(text),
    CARPENTER_STATE: optional(text),
    /** The JSON text of a list of `IdProofImage`, or empty. */
    CARPENTER_IMAGE_UPLOAD: text,
    HELPER_ASSIGNED: list(record({
        HELPER_MOBILE: text,
        HELPER_NAME: text,
        HELPER_IDTYPE: optional(text),
        HELPER_IMAGE: list(text),
    })),
    /** Filled for a query that names a lead, and by the search. */
    CARPENTER_VISIT_DONE: list(visit),
});
