import { visitPlans } from "../planner/visit-plans.js";
/** The carpenters who were planned for a site, each beside a helper: the job card can't do without one. */
export function crewOf(store, { SITE_ID }) {
    const visits = visitPlans(store).filter((visit) => visit.SITE_ID === SITE_ID && visit.VISIT_TYPE === 'CARPENTER_VISIT');
    const crew = [...new Map(visits.map((visit) => [String(visit.CARPENTER_ID), visit])).values()];
    return {
        CarpenterList: crew.map((visit) => ({ ID: visit.CARPENTER_ID, NAME: visit.CARPENTER_ASSIGNED ?? '' })),
        HelperList: crew.map((visit) => ({ NAME: visit.HELPER_ASSIGNED || 'NA' })),
    };
}
