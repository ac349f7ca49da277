import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, type Handler, no, ok, paged } from '../../area.ts';
import { selectLeads } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import type { User } from '../../store/users.ts';

const stageList: Handler = ({ store, user, body }) => {
  const { AGENT_CODE, CURRENT_STAGE, TARGET_LEAD, MY_LEADS, LIMIT, OFFSET } = body as Record<string, string>;
  const filter = {
    dealerCode: AGENT_CODE,
    stage: CURRENT_STAGE,
    target: TARGET_LEAD,
    mine: MY_LEADS === 'ON',
  };
  return paged(selectLeads(store, user, filter), LIMIT, OFFSET);
};

export function selectFavourites(store: Store, user: User, dealerCode: string | undefined): LeadInfo[] {
  return selectLeads(store, user, { dealerCode }).filter((lead) => lead.MY_FAVOURITES);
}

export const LOST_REASONS = [
  'Budget too high',
  'Chose a competitor',
  'Project postponed',
  'Not reachable',
  'Duplicate lead',
];

export const leadLists: Area = {
  operations: {
    'POST /api/main/get_sitestatus': stageList,
    'POST /api/main/getleadsite_list': stageList,
    'POST /api/main/getcvt_leadsite_list': stageList,

    'GET /api/main/search': ({ store, user, query }) =>
      ok(
        selectLeads(store, user, {
          dealerCode: query.agentCode,
          stage: query.installationPhase ?? query.currentStage,
          target: query.targetLead,
          text: query.searchValue,
        }),
      ),

    'GET /api/main/site_dropdown': () =>
      ok('', { data: LOST_REASONS.map((LOST_REASON) => ({ LOST_REASON })) }),

    'GET /api/main/get_favourites': ({ store, user, query }) =>
      ok(selectFavourites(store, user, query.agentCode)),

    'PUT /api/main/favourites_update': ({ store, user, body }) => {
      const {
        SITE_ID: siteId,
        AGENT_CODE: dealerCode,
        FAVOURITES_TF,
      } = body as { SITE_ID: string; AGENT_CODE: string; FAVOURITES_TF: boolean };
      if (!selectLeads(store, user, { dealerCode }).some((lead) => lead.SITE_ID === siteId))
        return no('This site belongs to another dealer');
      const userId = user.USERNAME;
      store.favourites = store.favourites.filter(
        (other) => other.userId !== userId || other.siteId !== siteId,
      );
      if (FAVOURITES_TF) store.favourites.push({ userId, siteId });
      return ok();
    },
  },

  masterLists: {
    RM_LOST_REASON: ['Price not agreed', 'Bought from a local carpenter', 'No longer interested'],
  },
};
