import { ok } from "../../../area.js";
import { selectLeads } from "../../../store/leads.js";
import { matches, visitPlans } from "../../planner/visit-plans.js";
import { siteRows } from "../sites/rows.js";
import { seedVisits } from "./seed.js";
import { addVisit, visitFacts, visitRow } from "./visits.js";
/** The administrator build's visits of supervisors and carpenters, on the one table of planned visits. */
export const adminPlanner = {
    operations: {
        'POST /api/main/CREATE_VISIT_PLANNER': ({ store, body }) => {
            addVisit(store, body);
            return ok('Visit planned successfully');
        },
        'POST /api/main/GET_VISIT_PLANNED': ({ store, body }) => ok(visitPlans(store)
            .filter((visit) => matches(visit, body))
            .map((visit) => visitRow(store, visit))),
        'POST /api/main/GET_SITE_FOR_VISITS': ({ store, user, body }) => {
            const { AGENT_CODE: dealerCode, CURRENT_STAGE } = body;
            const sites = CURRENT_STAGE.split(',').flatMap((stage) => selectLeads(store, user, { dealerCode, stage }));
            return ok(siteRows(sites.map((site) => ({ ...site, ...visitFacts(store, site) }))));
        },
    },
    seed: seedVisits,
};
