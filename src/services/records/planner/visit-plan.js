import { day, id, list, number, optional, record, text, } from "../../requests/reader.js";
const names = {
    SITE_ID: text,
    SQ_NAME: optional(text),
    CUSTOMER_NAME: optional(text),
    MOBILE_NUMBER_PRIMARY: optional(text),
};
export const plannedVisit = record({
    ...names,
    VISIT_TIME_FROM: text,
    VISIT_TIME_TO: text,
    VISIT_ID: optional(number),
    VISIT_TYPE: text,
    CARPENTER_ID: optional(id),
    CARPENTER_ASSIGNED: optional(text),
    HELPER_ASSIGNED: optional(text),
    SUPERVISOR_ID: text,
    CREATED_BY: text,
    /** Both begin with "YYYY-MM-DD". */
    VISIT_DATE_FROM: day,
    VISIT_DATE_TO: day,
    /** The reasons of a supervisor's visit. */
    SUPERVISIOR_VISIT_DONE: optional(list(record({ NAME: text, VISIT_DATE: day }))),
    /** The reasons of a carpenter's visit. */
    CARPENTER_VISIT_DONE: optional(list(record({ NAME: text }))),
});
