import type { VisitPlanRecord } from '../../../../src/services/admin/planner/visit-plan-record.ts';
import { type Area, ok } from '../../../area.ts';
import { selectLeads } from '../../../store/leads.ts';
import { matches, visitPlans } from '../../planner/visit-plans.ts';
import { siteRows } from '../sites/rows.ts';
import { seedVisits } from './seed.ts';
import { addVisit, visitFacts, visitRow } from './visits.ts';

/** The administrator build's visits of supervisors and carpenters. They are stored with the field app's. */
export const adminPlanner: Area = {
  operations: {
    'POST /api/main/CREATE_VISIT_PLANNER': ({ store, body }) => {
      addVisit(store, body as VisitPlanRecord);
      return ok('Visit planned successfully');
    },

    'POST /api/main/GET_VISIT_PLANNED': ({ store, body }) =>
      ok(
        visitPlans(store)
          .filter((visit) => matches(visit, body as Record<string, string | number>))
          .map((visit) => visitRow(store, visit)),
      ),

    'POST /api/main/GET_SITE_FOR_VISITS': ({ store, user, body }) => {
      const { AGENT_CODE: dealerCode, CURRENT_STAGE } = body as { AGENT_CODE: string; CURRENT_STAGE: string };
      const sites = CURRENT_STAGE.split(',').flatMap((stage) =>
        selectLeads(store, user, { dealerCode, stage }),
      );
      return ok(siteRows(sites.map((site) => ({ ...site, ...visitFacts(store, site) }))));
    },
  },

  seed: seedVisits,
};
