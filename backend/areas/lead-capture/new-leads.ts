import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, masterRows, ok, Refusal } from '../../area.ts';
import { seedLead } from '../../seed/leads.ts';
import { LEAD_SOURCES } from '../../seed/master-lists.ts';
import { findLead } from '../../store/leads.ts';
import { table } from '../../store/store.ts';
import { customerFieldsOf } from './customers.ts';

/** The leads that were passed on to other units of the company. */
export const crossLeads = table(() => [] as object[]);

export const newLeads: Area = {
  operations: {
    'POST /api/main/create_lead': ({ store, body }) => {
      // The app sends placeholders for the id, the CRM number and the dates. The back end sets the real ones.
      const {
        SITE_ID,
        CRM_LEAD_NUMBER,
        CREATION_DATE,
        UPDATION_DATE,
        PRIORITY,
        CUST_STORE_VISIT_DATE,
        ...sent
      } = body as LeadInfo & { PRIORITY: string; CUST_STORE_VISIT_DATE: string };
      seedLead(store, {
        ...sent,
        ...customerFieldsOf(store, sent.CUST_ID),
        PROJECT_PRIORITY: PRIORITY,
        CUSTOMER_STORE_VISIT_DATE_FORMATED: CUST_STORE_VISIT_DATE,
        TARGET_SLA_REASON: '',
      });
      return ok('Lead created successfully');
    },

    'POST /api/main/sendcross_lead': ({ store, body }) => {
      crossLeads(store).push(body as object);
      return ok('Lead sent successfully');
    },

    'PUT /api/main/sendcross_lead': ({ store, body }) => {
      if (!findLead(store, (body as LeadInfo).SITE_ID)) throw new Refusal('Site_id_does_not_exist');
      crossLeads(store).push(body as object);
      return ok('Lead sent successfully');
    },

    'POST /api/leadmanagement/v1': () => ({ RESPONSE_MESSAGE: 'SUCCESS', DATA: masterRows(LEAD_SOURCES) }),
  },

  masterLists: {
    SEND_LEAD_TO: ['MARVO', 'ZOREZ', 'Dovr Store Product Sales'],
    PROD_CATEGORY: ['Appliances', 'Hardware and Fittings', 'Loose Furniture', 'Lighting'],
  },
};
