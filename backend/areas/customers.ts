import type { LeadInfo } from '../../src/services/records/lead.ts';
import { type Area, ok } from '../area.ts';
import { OCCUPATIONS } from '../seed/master-lists.ts';
import { changeLead } from '../store/leads.ts';

export const customers: Area = {
  operations: {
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

  masterLists: { OCCUPATION: () => ok(OCCUPATIONS.map((VALUE) => ({ ID: VALUE, VALUE }))) },
};
