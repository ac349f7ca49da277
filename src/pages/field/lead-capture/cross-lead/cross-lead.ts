import { hidden, required, type SchemaPathTree } from '@angular/forms/signals';
import {
  choiceRules,
  emailRules,
  mobileRules,
  nameRules,
  pincodeRules,
  presentAddressRules,
} from '@components/lead-capture/customer/customer-rules';
import { noneLeft } from '@services/values/none-left';

/** The one unit that needs to know when the customer comes, and for what. */
const STORE_UNIT = 'Dovr Store Product Sales';

export type CrossLeadKind = 'new' | 'existing';

export const emptyCrossLead = (kind: CrossLeadKind) => ({
  kind,
  customer: { custName: '', mobile: '', presentAddress: '', email: '', pincode: '' },
  siteId: '',
  sendLeadTo: '',
  store: { visitedDate: '', prodCategory: '' },
});

type CrossLead = ReturnType<typeof emptyCrossLead>;

export function crossLeadRules({
  kind,
  customer,
  siteId,
  sendLeadTo,
  store,
}: SchemaPathTree<CrossLead>): void {
  hidden(customer, { when: ({ valueOf }) => valueOf(kind) !== 'new' });
  nameRules(customer.custName);
  mobileRules(customer.mobile);
  presentAddressRules(customer.presentAddress);
  emailRules(customer.email);
  pincodeRules(customer.pincode);

  hidden(siteId, { when: ({ valueOf }) => valueOf(kind) !== 'existing' });
  required(siteId, { message: 'Please Enter Site ID' });

  choiceRules(sendLeadTo);
  hidden(store, { when: ({ valueOf }) => valueOf(sendLeadTo) !== STORE_UNIT });
  required(store.visitedDate);
  required(store.prodCategory);
}

/** The body of `sendCrossLead`. */
export function crossLeadRequest(
  { kind, customer, siteId, sendLeadTo, store, ...others }: CrossLead,
  dealerCode: string,
) {
  const { visitedDate, prodCategory, ...othersOfStore } = store;
  const { custName, mobile, presentAddress, email, pincode, ...othersOfCustomer } = customer;
  noneLeft({ ...others, ...othersOfStore, ...othersOfCustomer });
  const recipient = { SEND_TO: sendLeadTo, VISIT_DATE: visitedDate, PROD_CATEGORY: prodCategory };
  if (kind === 'existing') return { SITE_ID: siteId, ...recipient };
  return {
    AGENT_CODE: dealerCode,
    CUSTOMER_NAME: custName,
    CUSTOMER_MOBILE: mobile,
    CUSTOMER_ADDRESS: presentAddress,
    EMAIL_ID: email,
    PINCODE: pincode,
    ...recipient,
  };
}
