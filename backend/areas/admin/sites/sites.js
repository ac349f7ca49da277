import { filterOf, ok } from "../../../area.js";
import { asSeenBy, findLead, selectLeads } from "../../../store/leads.js";
import { LOST_REASONS } from "../../leads/lead-lists.js";
import { siteRows } from "./rows.js";
import { updateSite } from "./update.js";
const SEARCHED = ['SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'CUSTOMER_NAME', 'SQ_NAME'];
/** The sites of a query's dealer, and of its stage if it names one. */
function sitesOf({ store, user, body }) {
    const { AGENT_CODE: dealerCode, CURRENT_STAGE: stage } = body;
    return selectLeads(store, user, { dealerCode, stage: stage === 'COMPLAINTS' ? 'IN_SERVICE' : stage });
}
const update = ({ store, user, body }) => {
    updateSite(store, user, body);
    return ok('Site updated successfully');
};
/** The administrator build's site lists, lookups and whole-record updates. */
export const adminSites = {
    operations: {
        'POST /api/main/getSiteStatus': (call) => ok(siteRows(sitesOf(call))),
        'POST /api/main/getTop100Site': (call) => ok(siteRows(sitesOf(call).slice(0, 100))),
        'POST /api/main/getSite': (call) => {
            const { SITE_ID } = filterOf(call.body);
            if (SITE_ID === undefined)
                return ok(siteRows(sitesOf(call)));
            const site = findLead(call.store, SITE_ID);
            return ok(siteRows(site ? [asSeenBy(call.store, call.user, site)] : []));
        },
        'POST /api/main/getSiteBySearch': (call) => {
            const wanted = call.body;
            const found = sitesOf(call).filter((site) => SEARCHED.every((member) => (site[member] ?? '').toLowerCase().includes(wanted[member] ?? '')));
            return ok(siteRows(found));
        },
        'POST /api/main/FILTER_SITES': (call) => {
            const wanted = filterOf(call.body);
            const found = sitesOf(call).filter((site) => ['SCHEDULED_DATE', 'FOLLOWUP_DATE'].some((member) => site[member]?.slice(0, 10).replaceAll('-', '') === wanted[member]));
            return ok(siteRows(found));
        },
        'POST /api/main/UPDATE_SITE': update,
        'POST /api/main/TestUpdate': update,
        'POST /api/main/LOST_REASONS': () => ok([...LOST_REASONS, 'Others'].map((LOST_REASON) => ({ LOST_REASON }))),
        // A count of notifications would never clear for "ADMIN", who gets those of every designation.
        'POST /api/main/getNotificationCount': ({ store, user, body }) => {
            const { NOTIFICATON_SENT_TO: dealerCode } = body;
            const queried = selectLeads(store, user, { dealerCode }).filter((site) => site.NEW_QUERIES);
            return ok(queried.map(({ SITE_ID, NEW_QUERIES }) => ({ SITE_ID, NEW_QUERY: NEW_QUERIES })));
        },
    },
};
