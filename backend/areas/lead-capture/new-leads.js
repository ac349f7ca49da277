import { masterRows, ok, Refusal } from "../../area.js";
import { seedLead } from "../../seed/leads.js";
import { LEAD_SOURCES } from "../../seed/master-lists.js";
import { findLead } from "../../store/leads.js";
import { table } from "../../store/store.js";
import { customerFieldsOf } from "./customers.js";
/** What was passed on to the company's other units. */
export const crossLeads = table(() => []);
export const newLeads = {
    operations: {
        'POST /api/main/create_lead': ({ store, body }) => {
            // The id, the CRM number and the stamps come as placeholders, and are given here.
            const { SITE_ID, CRM_LEAD_NUMBER, CREATION_DATE, UPDATION_DATE, PRIORITY, CUST_STORE_VISIT_DATE, ...sent } = body;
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
            crossLeads(store).push(body);
            return ok('Lead sent successfully');
        },
        'PUT /api/main/sendcross_lead': ({ store, body }) => {
            if (!findLead(store, body.SITE_ID))
                throw new Refusal('Site_id_does_not_exist');
            crossLeads(store).push(body);
            return ok('Lead sent successfully');
        },
        'POST /api/leadmanagement/v1': () => ({ RESPONSE_MESSAGE: 'SUCCESS', DATA: masterRows(LEAD_SOURCES) }),
    },
    masterLists: {
        SEND_LEAD_TO: ['MARVO', 'ZOREZ', 'Dovr Store Product Sales'],
        PROD_CATEGORY: ['Appliances', 'Hardware and Fittings', 'Loose Furniture', 'Lighting'],
    },
};
