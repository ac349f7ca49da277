import type {
  CarpenterQuery,
  CarpenterRecord,
  NewCarpenter,
} from '../../../src/services/records/carpenters/carpenter.ts';
import { type Area, type Call, ok } from '../../area.ts';
import { DEALERS } from '../../seed/users.ts';
import { findLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import type { User } from '../../store/users.ts';
import { daysOf, matches, visitPlans } from '../planner/visit-plans.ts';
import { roster, type StoredCarpenter } from './roster.ts';
import { seedCarpenters } from './seed.ts';

/** Adds a carpenter's visits on all leads. Otherwise his taken slots would look free. */
function withVisits(store: Store, carpenter: StoredCarpenter): CarpenterRecord {
  const visits = visitPlans(store).filter((row) => matches(row, { CARPENTER_ID: carpenter.CARPENTER_ID }));
  return {
    ...carpenter,
    CARPENTER_VISIT_DONE: visits.flatMap((visit) => {
      const { SITE_ID, SUPERVISOR_ID, VISIT_TIME_FROM, VISIT_TIME_TO } = visit;
      return daysOf(visit).map((VISIT_DATE_FROM) => ({
        SITE_ID,
        SUPERVISOR_ID,
        VISIT_DATE_FROM,
        VISIT_TIME_FROM,
        VISIT_TIME_TO,
        NAME: visit.CARPENTER_VISIT_DONE?.[0]?.NAME ?? '',
        HELPER_ASSIGNED: visit.HELPER_ASSIGNED ?? '',
      }));
    }),
  };
}

/**
 * Whether a carpenter can be chosen for a lead: the caller or a supervisor of the lead's dealer has
 * registered him, or he has a visit there.
 */
function isOnOffer({ store, user }: Call, siteId: string, carpenter: CarpenterRecord): boolean {
  const owner = store.users.find(({ USERNAME }) => USERNAME === carpenter.CREATED_BY);
  const dealer = findLead(store, siteId)?.AGENT_CODE ?? '';
  return (
    carpenter.CREATED_BY === user.USERNAME ||
    (!!owner?.DESIGNATION.endsWith('SUPERVISOR') && owner.dealers.includes(dealer)) ||
    carpenter.CARPENTER_VISIT_DONE.some(({ SITE_ID }) => SITE_ID === siteId)
  );
}

/** Adds a carpenter, and gives the new id. */
export function addCarpenter(store: Store, user: User, carpenter: NewCarpenter): number {
  const { CARPENTER_IMAGES = [], HELPER_ASSIGNED = [], ...details } = carpenter;
  const base = DEALERS[user.dealers[0] ?? ''];
  const CARPENTER_ID = Math.max(300, ...roster(store).map((row) => Number(row.CARPENTER_ID))) + 1;
  roster(store).push({
    ...details,
    CARPENTER_ID,
    CARPENTER_CITY: base?.city ?? '',
    CARPENTER_STATE: base?.state ?? '',
    CARPENTER_IMAGE_UPLOAD: CARPENTER_IMAGES.length ? JSON.stringify(CARPENTER_IMAGES) : '',
    HELPER_ASSIGNED: HELPER_ASSIGNED.map((helper) => ({
      ...helper,
      HELPER_IMAGE: helper.HELPER_IMAGE?.map((proof) => JSON.stringify(proof)) ?? [],
    })),
  });
  return CARPENTER_ID;
}

export const carpenters: Area = {
  operations: {
    'POST /api/main/select_carpenter': (call) => {
      const { SITE_ID, ...filter } = call.body as CarpenterQuery;
      const found = roster(call.store).filter((row) => matches(row, filter));
      if (!SITE_ID) return ok(found);
      return ok(
        found.map((row) => withVisits(call.store, row)).filter((row) => isOnOffer(call, SITE_ID, row)),
      );
    },

    'GET /api/main/search_carpenter': ({ store, query }) => {
      const wanted = (query.searchValue ?? '').toLowerCase();
      const found = roster(store).filter((row) =>
        `${row.CARPENTER_NAME}\n${row.CARPENTER_MOBILE}`.toLowerCase().includes(wanted),
      );
      return ok(found.map((row) => withVisits(store, row)));
    },

    'POST /api/main/add_carpenter': ({ store, user, body }) =>
      ok(addCarpenter(store, user, body as NewCarpenter)),
  },

  seed: seedCarpenters,
};
