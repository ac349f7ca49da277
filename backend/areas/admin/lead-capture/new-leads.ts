import { convertString } from '../../../../src/services/values/texts.ts';
import { type Area, no, ok } from '../../../area.ts';
import { day, moment } from '../../../dates.ts';
import { DEALERS } from '../../../seed/users.ts';
import { changeLead, findLead } from '../../../store/leads.ts';
import { createCustomer, customerFieldsOf } from '../../lead-capture/customers.ts';
import { crossLeads } from '../../lead-capture/new-leads.ts';
import type { StoredSite } from '../sites/rows.ts';
import { seedSite } from '../sites/seed.ts';

/** The newest sites, which stand at the top of the home list. The last one here comes first there. */
const NEWEST: [COLOR_CODE: string, PROJECT_TYPE: string, followUpIn?: number][] = [
  ['NO COLOR', 'Civil', 5],
  ['GREEN', 'Modular'],
  ['RED', 'Wardrobe', -3],
  ['YELLOW', 'Modular', 0],
  ['GREEN', 'Wardrobe', 2],
  ['NO COLOR', 'Modular'],
];

export const adminNewLeads: Area = {
  operations: {
    'POST /api/main/ADD_CUSTOMER': createCustomer,

    'POST /api/main/UPDATE_CUSTOMER': ({ store, user, body }) => {
      const { SITE_ID, SQ_NAME, BILLING_NAME } = body as StoredSite;
      const { CUST_ID } = changeLead(store, user, SITE_ID, { SQ_NAME, BILLING_NAME });
      Object.assign(store.customers.get(CUST_ID) ?? {}, { BILLING_NAME });
      return ok('Customer updated successfully');
    },

    'POST /api/main/ADD_SITE': ({ store, user, body }) => {
      // The app sends placeholders for the id, the CRM number and the dates. The back end sets the real ones.
      const { APP_ID, APP_VERSION, SITE_ID, CRM_LEAD_NUMBER, CREATION_DATE, PRIORITY, ...sent } =
        body as StoredSite & Record<'APP_ID' | 'APP_VERSION' | 'PRIORITY', string>;
      seedSite(store, {
        ...sent,
        ...customerFieldsOf(store, sent.CUST_ID),
        AGENT_CODE: sent.AGENT_CODE || user.dealers.find((code) => code in DEALERS),
        PROJECT_PRIORITY: convertString(PRIORITY),
        UPDATION_DATE: moment(),
      });
      return ok('Site created successfully');
    },

    'POST /api/main/SEND_EXISTING_CROSS_LEAD': ({ store, body }) => {
      if (!findLead(store, (body as StoredSite).SITE_ID)) return no('No such site exist');
      crossLeads(store).push(body as object);
      return ok('Lead sent successfully');
    },

    'POST /api/main/SEND_NEW_CROSS_LEAD': ({ store, body }) => {
      crossLeads(store).push(body as object);
      return ok('Lead sent successfully');
    },
  },

  seed(store) {
    for (const [COLOR_CODE, PROJECT_TYPE, followUpIn] of NEWEST) {
      if (followUpIn === undefined) seedSite(store, { COLOR_CODE, PROJECT_TYPE });
      else
        seedSite(store, { COLOR_CODE, PROJECT_TYPE, FOLLOWUP_DATE: day(followUpIn) }, [
          'FOLLOWUP_DATE_UPDATE',
        ]);
    }
  },
};
