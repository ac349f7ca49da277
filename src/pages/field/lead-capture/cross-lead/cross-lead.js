import { hidden, pattern, required } from '@angular/forms/signals';
import { choiceRules, emailRules, mobileRules, nameRules, pincodeRules, presentAddressRules, } from '@components/lead-capture/customer/customer-rules';
import { numberPattern } from '@services/values/patterns';
/** The one unit that needs to know when the customer comes, and for what. */
const STORE_UNIT = 'Dovr Store Product Sales';
export const emptyCrossLead = (kind) => ({
    kind,
    customer: { custName: '', mobile: '', presentAddress: '', email: '', pincode: '' },
    siteId: '',
    sendLeadTo: '',
    store: { visitedDate: '', prodCategory: '' },
});
export function crossLeadRules({ kind, customer, siteId, sendLeadTo, store, }) {
    hidden(customer, { when: ({ valueOf }) => valueOf(kind) !== 'new' });
    nameRules(customer.custName);
    mobileRules(customer.mobile);
    presentAddressRules(customer.presentAddress);
    emailRules(customer.email);
    pincodeRules(customer.pincode);
    hidden(siteId, { when: ({ valueOf }) => valueOf(kind) !== 'existing' });
    required(siteId, { message: 'Please Enter Site ID' });
    pattern(siteId, numberPattern);
    choiceRules(sendLeadTo);
    hidden(store, { when: ({ valueOf }) => valueOf(sendLeadTo) !== STORE_UNIT });
    required(store.visitedDate);
    required(store.prodCategory);
}
/** `CrossLeadRequest`, the body of `sendCrossLead`. */
export function crossLeadRequest({ kind, customer, siteId, sendLeadTo, store }, dealerCode) {
    const recipient = { SEND_TO: sendLeadTo, VISIT_DATE: store.visitedDate, PROD_CATEGORY: store.prodCategory };
    if (kind === 'existing')
        return { SITE_ID: siteId, ...recipient };
    return {
        AGENT_CODE: dealerCode,
        CUSTOMER_NAME: customer.custName,
        CUSTOMER_MOBILE: customer.mobile,
        CUSTOMER_ADDRESS: customer.presentAddress,
        EMAIL_ID: customer.email,
        PINCODE: customer.pincode,
        ...recipient,
    };
}
