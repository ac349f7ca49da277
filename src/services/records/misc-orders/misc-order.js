import { id, list, needed, number, optional, record, text, } from "../../requests/reader.js";
// prettier-ignore
export const SIZES = [
    'ORDERED_WIDTH', 'ORDERED_DEPTH', 'ORDERED_HEIGHT',
    'RECEIVED_WIDTH', 'RECEIVED_DEPTH', 'RECEIVED_HEIGHT',
    'ACTUAL_WIDTH', 'ACTUAL_DEPTH', 'ACTUAL_HEIGHT',
];
/** What the ERP and the replacement's journey fill in later. */
export const NO_FOLLOW_UP = {
    MISC_ID_B1: '',
    MISC_SUB_ID_B1: '',
    WHEN_DISPATCHED_DATE: '',
    WHEN_DELIVERED_DATE: '',
    WHEN_RECEIVED_DATE: '',
    INSTALLATION_BEGIN_DATE: '',
    INSTALLATION_END_DATE: '',
};
const each = (names, field) => Object.fromEntries(names.map((name) => [name, field]));
const followUp = each(Object.keys(NO_FOLLOW_UP), optional(text));
const productFields = {
    ...each(SIZES, id),
    ...followUp,
    MISTAKE_HEAD: text,
    /** The mistake's sub-category. */
    ISSUES: text,
    COLOR: text,
    QUANTITY_REQUIREMENT: id,
    PRODUCT_NAME: text,
    ADDITIONAL_REMARKS: text,
};
const line = record({
    ...productFields,
    ID: number,
    CURRENT_STATUS: text,
    CURRENT_STATUS_DATE: optional(text),
    DROP_REASON: optional(text),
    REFER_BACK_REASON: optional(text),
    CREATED_AT: optional(text),
    SO_NUMBER: optional(text),
    MISC_SERVICE_CHARGEABLE_YN: optional(text),
    CLIENT_ADDRESS: optional(text),
    TYPE_OF_ADDRESS: optional(text),
});
export const miscOrder = record({
    MISC_ORDER_ID: number,
    PRODUCT: list(line),
    ARD: optional(text),
    DISPATCH_DATE: optional(text),
    DELIVERY_DATE: optional(text),
    LR_NO: optional(text),
    TRACKING_LINK: optional(text),
    INSTALLED_DATE: optional(text),
    SO_NO: optional(text),
    IS_THROUGH_QUERY: optional(text),
    // Of its site, in the administrator build.
    SITE_ID: id,
    CUST_ID: optional(text),
    CUSTOMER_NAME: optional(text),
    OWNER: optional(text),
    CURRENT_STAGE: optional(text),
    SITE_TYPE: optional(text),
});
/** While an order is open, its site can't move on to closure. */
export const isOpen = ({ PRODUCT }) => PRODUCT.some((line) => line.CURRENT_STATUS !== 'DROPPED' && line.CURRENT_STATUS !== 'SO_NUMBER_GENERATED');
/** Lists show one state for an order: that of its last line. */
export const stateOf = ({ PRODUCT }) => PRODUCT.at(-1)?.CURRENT_STATUS;
/** What an edit sends empty, unless its writer says otherwise. */
export const BLANK_EDIT = {
    ...NO_FOLLOW_UP,
    ...{ MISC_ORDER_CREATION_STAGE: '', STORE_NAME: '', CATEGORY: '', FK_DISPATCH_DATE: '' },
    ...{ FORM_EDITED: '', FORM_EDITED_USER: '', DROP_REASON: '', REFER_BACK_REASON: '' },
    ...{ ILF_CLOSE_DATE: '', ILF_CLOSE_USER: '', SO_NUMBER_GEN_DATE: '', SO_NUMBER_GEN_USER: '' },
    ...{ RECEIVED_USER: '', RECEIVED_MOBILE: '', RECEIVED_CORRECTLY: '' },
    ...{ RE_ORDER_NUMBER: '', SO_NUMBER: '', PO_NUMBER: '', JO_NUMBER: '' },
};
const subCategory = record({ value: needed(text), message: optional(text) });
/** A sub-category's `message` guides whoever chooses it. */
export const mistakeHead = record({ value: needed(text), subCategory: optional(list(subCategory)) });
export const packingList = record({ soNumber: text, pdfLink: needed(text) });
/** What marks a comment as evidence for a misc order. */
export const MISC_EVIDENCE = { COMMENT_TITLE: 'MISC_DOCUMENTS', COMMENT_BODY: 'MISC_ORDER_IMAGE' };
/** Every writer, the administrator build too, puts the order's id third. */
export const isEvidenceOf = ({ COMMENT_DETAILS }, orderId) => String(COMMENT_DETAILS.KEYS[2]?.ID) === String(orderId);
