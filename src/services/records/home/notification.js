import { optional, record, text } from "../../requests/reader.js";
/** A notification as its reader gets it. */
export const notification = record({
    NOTIFICATION_ID: text,
    /** "UNREAD"; anything else counts as read. */
    NOTIFICATION_VIEWED: text,
    NOTIFY_MESSAGE: text,
    CREATED_AT: optional(text),
    SITE_ID: text,
    AGENT_CODE: text,
    /** Where the lead is now, which may be further on than the message says. */
    CURRENT_STAGE: text,
});
