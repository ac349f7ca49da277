import type { CustomerRecord } from '../../../src/services/records/lead-capture/customer.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, type Handler, ok, Refusal } from '../../area.ts';
import { OCCUPATIONS } from '../../seed/master-lists.ts';
import { DEALERS } from '../../seed/users.ts';
import { changeLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';

/** The members that a lead takes over from its customer. */
export function customerFieldsOf(store: Store, CUST_ID: string): Partial<LeadInfo> {
  const customer = store.customers.get(CUST_ID);
  if (!customer) throw new Refusal('No such customer exist');
  const { MOBILE_NUMBER_SECONDARY, PINCODE, ...shown } = customer;
  return { ...shown, CUST_ID };
}

/** Stores a customer. If the number is already known, the customer's data is updated. */
export const createCustomer: Handler = ({ store, body }) => {
  const { APP_ID, APP_VERSION, PCODE, CREATION_DATE, DEALER_CODE, ...sent } = body as CustomerRecord &
    Record<string, unknown>;
  const mobile = sent.MOBILE_NUMBER_PRIMARY;
  store.customers.set(mobile, { ...store.customers.get(mobile), ...sent });
  return ok('Customer created successfully');
};

export const customers: Area = {
  operations: {
    'GET /api/main/get_customer_details': ({ store, query }) => {
      const customer = store.customers.get(query.mobileNumber ?? '');
      return ok(customer ? [customer] : []);
    },

    'POST /api/main/create_customerdetails': createCustomer,

    'PUT /api/main/update_customerdetails': ({ store, user, body }) => {
      const { SITE_ID, AGENT_CODE, ...changes } = body as LeadInfo;
      const { CUST_ID, BILLING_NAME, EMAIL, CUSTOMER_AGE, CUSTOMER_OCCUPATION } = changeLead(
        store,
        user,
        SITE_ID,
        changes,
      );
      Object.assign(store.customers.get(CUST_ID) ?? {}, {
        BILLING_NAME,
        EMAIL,
        CUSTOMER_AGE,
        CUSTOMER_OCCUPATION,
      });
      return ok('Customer updated successfully');
    },
  },

  leadServices: {
    UPDATE_CUST_ID: ({ store, user, body }) => {
      const { SITE_ID, CUST_ID } = body as LeadInfo;
      changeLead(store, user, SITE_ID, customerFieldsOf(store, CUST_ID));
      return ok('Customer id updated successfully');
    },
  },

  masterLists: { OCCUPATION: () => ok(OCCUPATIONS.map((VALUE) => ({ ID: VALUE, VALUE }))) },

  seed(store) {
    for (const { CUST_ID, AGENT_CODE } of store.leads) {
      Object.assign(store.customers.get(CUST_ID) ?? {}, { PINCODE: DEALERS[AGENT_CODE]?.pincode });
    }
  },
};
