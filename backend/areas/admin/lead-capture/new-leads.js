import { convertString } from "../../../../src/services/values/texts.js";
import { no, ok } from "../../../area.js";
import { day, moment } from "../../../dates.js";
import { DEALERS } from "../../../seed/users.js";
import { changeLead, findLead } from "../../../store/leads.js";
import { createCustomer, customerFieldsOf } from "../../lead-capture/customers.js";
import { crossLeads } from "../../lead-capture/new-leads.js";
import { seedSite } from "../sites/seed.js";
/** The top of the home list, from its last row to its first. */
const NEWEST = [
    ['NO COLOR', 'Civil', 5],
    ['GREEN', 'Modular'],
    ['RED', 'Wardrobe', -3],
    ['YELLOW', 'Modular', 0],
    ['GREEN', 'Wardrobe', 2],
    ['NO COLOR', 'Modular'],
];
export const adminNewLeads = {
    operations: {
        'POST /api/main/ADD_CUSTOMER': createCustomer,
        'POST /api/main/UPDATE_CUSTOMER': ({ store, user, body }) => {
            const { SITE_ID, SQ_NAME, BILLING_NAME } = body;
            const { CUST_ID } = changeLead(store, user, SITE_ID, { SQ_NAME, BILLING_NAME });
            Object.assign(store.customers.get(CUST_ID) ?? {}, { BILLING_NAME });
            return ok('Customer updated successfully');
        },
        'POST /api/main/ADD_SITE': ({ store, user, body }) => {
            // The id, the CRM number and the stamps come as placeholders, and are given here.
            const { APP_ID, APP_VERSION, SITE_ID, CRM_LEAD_NUMBER, CREATION_DATE, PRIORITY, ...sent } = body;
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
            if (!findLead(store, body.SITE_ID))
                return no('No such site exist');
            crossLeads(store).push(body);
            return ok('Lead sent successfully');
        },
        'POST /api/main/SEND_NEW_CROSS_LEAD': ({ store, body }) => {
            crossLeads(store).push(body);
            return ok('Lead sent successfully');
        },
    },
    seed(store) {
        for (const [COLOR_CODE, PROJECT_TYPE, followUpIn] of NEWEST) {
            if (followUpIn === undefined)
                seedSite(store, { COLOR_CODE, PROJECT_TYPE });
            else
                seedSite(store, { COLOR_CODE, PROJECT_TYPE, FOLLOWUP_DATE: day(followUpIn) }, [
                    'FOLLOWUP_DATE_UPDATE',
                ]);
        }
    },
};
