import { flag, list, optional, record, text } from '../../requests/reader';
import { leadFields } from '../leads/lead-reader';
const designer = { FIRST_NAME: optional(text), LAST_NAME: optional(text) };
const deskFields = { ...leadFields, ...designer, STORE_NAME: optional(text), VERTICAL: optional(text) };
export const deskSite = record(deskFields);
const deskUser = record({ USERNAME: text, ...designer });
export const personName = ({ FIRST_NAME, LAST_NAME }) => `${FIRST_NAME ?? ''} ${LAST_NAME ?? ''}`;
/** The reply that names a desk's members. */
export const deskMembers = record({ MASTER: list(deskUser) });
/** An order at the order-logging desk. The ERP's answers show in it at a later load of the list. */
export const olDeskOrder = record({
    ...deskFields,
    APP_ID: optional(text),
    APP_VERSION: optional(text),
    ORDER_RECEIVED_DATE: optional(text),
    PROJECT_APP_DISTRIBUTION: optional(text),
    OL_OVERDUE_DATE_FORMATED: optional(text),
    ZOREZ_PO_DATE_FORMATED: optional(text),
    SAP_B1_QUOTATION_NO: optional(text),
    /** The ERP has verified that number. */
    B1_QUOTATION_SUBMISSION_STATUS: optional(flag),
    SEND_TO_S4_CLICKED: optional(flag),
    /** S4 has created the quotation. */
    SEND_TO_S4_SUBMISSION_STATUS: optional(flag),
    S4_SQ_RESPONSE_MESSAGE: optional(text),
});
