import { id, optional, record, text } from '../../requests/reader';
export const customer = record({
    MOBILE_NUMBER_PRIMARY: text,
    CUSTOMER_NAME: optional(text),
    BILLING_NAME: optional(text),
    MOBILE_NUMBER_SECONDARY: optional(text),
    EMAIL: optional(text),
    /** The site address. */
    ADDRESS: optional(text),
    BILLING_ADDRESS: optional(text),
    CUSTOMER_AGE: optional(id),
    CUSTOMER_OCCUPATION: optional(text),
    PINCODE: optional(id),
    DEALER_CODE: optional(text),
});
export function editsOf(lead) {
    return {
        billingName: lead?.BILLING_NAME ?? '',
        selectedPriority: lead?.PROJECT_PRIORITY ?? '',
        sqName: lead?.SQ_NAME ?? '',
        customerAge: String(lead?.CUSTOMER_AGE ?? ''),
        customerOccupation: lead?.CUSTOMER_OCCUPATION ?? '',
        emailID: lead?.EMAIL ?? '',
        alternateEmailID: lead?.ALTERNATE_EMAIL ?? '',
    };
}
