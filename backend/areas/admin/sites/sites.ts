import { type Area, type Call, filterOf, type Handler, ok } from '../../../area.ts';
import { asSeenBy, findLead, selectLeads } from '../../../store/leads.ts';
import { LOST_REASONS } from '../../leads/lead-lists.ts';
import { siteRows } from './rows.ts';
import { updateSite } from './update.ts';

const SEARCHED = ['SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'CUSTOMER_NAME', 'SQ_NAME'] as const;

/** The sites of a query's dealer, and of its stage if it names one. */
function sitesOf({ store, user, body }: Call) {
  const { AGENT_CODE: dealerCode, CURRENT_STAGE: stage } = body as Record<string, string | undefined>;
  return selectLeads(store, user, { dealerCode, stage: stage === 'COMPLAINTS' ? 'IN_SERVICE' : stage });
}

const update: Handler = ({ store, user, body }) => {
  updateSite(store, user, body as Record<string, unknown>);
  return ok('Site updated successfully');
};

/** The administrator build's site lists, lookups and whole-record updates. */
export const adminSites: Area = {
  operations: {
    'POST /api/main/getSiteStatus': (call) => ok(siteRows(sitesOf(call))),
    'POST /api/main/getTop100Site': (call) => ok(siteRows(sitesOf(call).slice(0, 100))),

    'POST /api/main/getSite': (call) => {
      const { SITE_ID } = filterOf(call.body as object);
      if (SITE_ID === undefined) return ok(siteRows(sitesOf(call)));
      const site = findLead(call.store, SITE_ID);
      return ok(siteRows(site ? [asSeenBy(call.store, call.user, site)] : []));
    },

    'POST /api/main/getSiteBySearch': (call) => {
      const wanted = call.body as Record<string, string | undefined>;
      const found = sitesOf(call).filter((site) =>
        SEARCHED.every((member) => (site[member] ?? '').toLowerCase().includes(wanted[member] ?? '')),
      );
      return ok(siteRows(found));
    },

    'POST /api/main/FILTER_SITES': (call) => {
      const wanted = filterOf(call.body as object);
      const found = sitesOf(call).filter((site) =>
        (['SCHEDULED_DATE', 'FOLLOWUP_DATE'] as const).some(
          (member) => site[member]?.slice(0, 10).replaceAll('-', '') === wanted[member],
        ),
      );
      return ok(siteRows(found));
    },

    'POST /api/main/UPDATE_SITE': update,
    'POST /api/main/TestUpdate': update,

    'POST /api/main/LOST_REASONS': () =>
      ok([...LOST_REASONS, 'Others'].map((LOST_REASON) => ({ APP_NAME: 'ZIVAV', LOST_REASON }))),

    // This counts new queries, not notifications: an administrator gets those for all designations, so their
    // number would never go down to 0.
    'POST /api/main/getNotificationCount': ({ store, user, body }) => {
      const { NOTIFICATON_SENT_TO: dealerCode } = body as Record<string, string>;
      const queried = selectLeads(store, user, { dealerCode }).filter((site) => site.NEW_QUERIES);
      return ok(queried.map(({ SITE_ID, NEW_QUERIES }) => ({ SITE_ID, NEW_QUERY: NEW_QUERIES })));
    },
  },
};
