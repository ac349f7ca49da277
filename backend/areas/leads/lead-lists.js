import { masterRows, no, ok, paged } from "../../area.js";
import { selectLeads } from "../../store/leads.js";
const stageList = ({ store, user, body }) => {
    const { AGENT_CODE, CURRENT_STAGE, TARGET_LEAD, MY_LEADS, LIMIT, OFFSET } = body;
    const filter = {
        dealerCode: AGENT_CODE,
        stage: CURRENT_STAGE,
        target: TARGET_LEAD,
        mine: MY_LEADS === 'ON',
    };
    return paged(selectLeads(store, user, filter), LIMIT, OFFSET);
};
export function selectFavourites(store, user, dealerCode) {
    return selectLeads(store, user, { dealerCode }).filter((lead) => lead.MY_FAVOURITES);
}
export const LOST_REASONS = [
    'Budget too high',
    'Chose a competitor',
    'Project postponed',
    'Not reachable',
    'Duplicate lead',
];
export const leadLists = {
    operations: {
        'POST /api/main/get_sitestatus': stageList,
        'POST /api/main/getleadsite_list': stageList,
        'POST /api/main/getcvt_leadsite_list': stageList,
        'GET /api/main/search': ({ store, user, query }) => ok(selectLeads(store, user, {
            dealerCode: query.agentCode,
            stage: query.installationPhase ?? query.currentStage,
            target: query.targetLead,
            text: query.searchValue,
        })),
        'GET /api/main/site_dropdown': () => ok('', { data: masterRows(LOST_REASONS) }),
        'GET /api/main/get_favourites': ({ store, user, query }) => ok(selectFavourites(store, user, query.agentCode)),
        'PUT /api/main/favourites_update': ({ store, user, body }) => {
            const { SITE_ID: siteId, AGENT_CODE: dealerCode, FAVOURITES_TF, } = body;
            if (!selectLeads(store, user, { dealerCode }).some((lead) => lead.SITE_ID === siteId))
                return no('This site belongs to another dealer');
            const userId = user.USERNAME;
            store.favourites = store.favourites.filter((other) => other.userId !== userId || other.siteId !== siteId);
            if (FAVOURITES_TF)
                store.favourites.push({ userId, siteId });
            return ok();
        },
    },
    masterLists: {
        RM_LOST_REASON: ['Price not agreed', 'Bought from a local carpenter', 'No longer interested'],
    },
};
