import { amount, list, optional, places, record, text } from '../../requests/reader';
export function quotationRequestInfo(lead, designedBy, choices) {
    return {
        dealer_store_name: lead.DEALER_NAME,
        dealer_address: lead.DEALER_ADDRESS,
        dealer_contact: lead.DEALER_MOBILE,
        dealer_gst_no: lead.DEALER_GST_NO,
        zivav_site_type: lead.PROJECT_TYPE,
        customer_name: lead.CUSTOMER_NAME,
        customer_location: lead.ADDRESS,
        customer_mobile: lead.CUST_ID,
        designedBy,
        crm_no: lead.CRM_LEAD_NUMBER,
        site_id: lead.SITE_ID,
        multiplier: lead.MULTIPLIER,
        book_kitchen_date: lead.BOOK_KITCHEN_DATE,
        ...choices,
    };
}
const line = record({
    name: optional(text),
    description: optional(text),
    qty: optional(amount),
    baseValue: optional(amount),
    /** Percent. */
    discount: optional(amount),
    netValue: optional(amount),
    /** Percent. */
    gst: optional(amount),
    gstValue: optional(amount),
    total: optional(amount),
});
const category = record({
    type: text,
    items: list(line),
    consolidatedTotal: optional(record({
        baseValueTotal: optional(amount),
        netValueTotal: optional(amount),
        gstValueTotal: optional(amount),
        total: optional(amount),
    })),
});
/** A quotation's figures. The platform computes every one of them. */
export const quotationReply = record({
    quote: record({
        headers: places(text, ''),
        lineItems: list(category),
        baseValueTotal: optional(amount),
        netValueTotal: optional(amount),
        gstValue: optional(amount),
        total: optional(amount),
    }),
});
