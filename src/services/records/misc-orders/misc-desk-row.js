import { id, number, optional, record, text } from '../../requests/reader';
import { leadFields } from '../leads/lead-reader';
import { BLANK_EDIT } from './misc-order';
const editFields = Object.fromEntries(Object.keys(BLANK_EDIT).map((name) => [name, optional(text)]));
export const miscDeskRow = record({
    ...leadFields,
    ...editFields,
    MISC_ORDER_ID: number,
    CURRENT_STATUS: optional(text),
    /** When the order was raised. */
    CREATED_AT: optional(text),
    DAYS_GONE: optional(id),
    KITCHEN_INSTN_START_DATE: optional(text),
    /** Resubmissions that the desk has not read yet. */
    REVERTED_QUERIES: optional(number),
    ATTEMPTED_BY: optional(text),
    FREEZED_BY_USER_NAME: optional(text),
    UPDATED_BY: optional(text),
    SUPERVISOR_ID: optional(text),
    SUPERVISOR_NAME: optional(text),
    SUPERVISOR_MOBILE: optional(text),
    DESIGNER_ID: optional(text),
    DESIGNER_NAME: optional(text),
    DESIGNER_MOBILE: optional(text),
    /** The dealer that the order's notifications go to. */
    DEALER_CODE: optional(text),
    PRODUCT_NAME: optional(text),
    ADDITIONAL_REMARKS: optional(text),
});
