import { no, ok } from "../../area.js";
import * as lists from "../../seed/master-lists.js";
import { asSeenBy, changeLead, findLead } from "../../store/leads.js";
import { crewOf } from "../installation/crew.js";
const update = ({ store, user, body }) => {
    const changes = body;
    changeLead(store, user, changes.SITE_ID, changes);
    return ok('Site updated successfully');
};
export const leads = {
    operations: {
        'POST /api/main/get_site': ({ store, user, body }) => {
            const lead = findLead(store, body.SITE_ID);
            return lead
                ? ok([{ ...asSeenBy(store, user, lead), INSTALLATION_CARPENTER_LIST: crewOf(store, lead) }])
                : no('No such site exist');
        },
        'POST /api/main/update_site': update,
        'PUT /api/main/update_site': update,
        'PUT /api/main/test_update': update,
        'POST /api/main/update_rm_site': update,
    },
    masterLists: {
        PROJECT_TYPE: lists.PROJECT_TYPES,
        PROJECT_PRIORITY: lists.PRIORITIES,
        CUST_CALLING_REMARKS: lists.CALLING_REMARKS,
        TYPE_OF_CONSTRUCTION: lists.CONSTRUCTION_TYPES,
        TYPE_OF_FINISH: [...lists.FINISHES, 'Others'],
        TYPE_OF_SITE: lists.SITE_TYPES,
    },
};
