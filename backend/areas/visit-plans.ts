import type { PlannedVisitRow, VisitPlanRequest, VisitRow } from '../../src/services/records/visit-plan.ts';
import { type Area, ok, Refusal } from '../area.ts';
import { samplePlans } from '../seed/visit-plans.ts';
import { findLead, selectLeads } from '../store/leads.ts';
import { type Store, table } from '../store/store.ts';

/** Every planned visit, oldest first. The rows of one plan share their `VISIT_ID`. */
export const visitPlans = table(() => [] as PlannedVisitRow[]);

const counter = table(() => ({ lastId: 5000 }));

/** Self visits come with slashes and a time. */
function whenOf({ VISIT_DATE_FROM, VISIT_TIME_FROM, VISIT_TIME_TO }: VisitRow) {
  const day = VISIT_DATE_FROM.slice(0, 10).replaceAll('/', '-');
  return { VISIT_DATE_FROM: day, VISIT_DATE_TO: day, VISIT_TIME_FROM, VISIT_TIME_TO };
}

function supervisorReasons({ VISIT_TYPE, SUPERVISOR_VISIT_REASON: text }: VisitPlanRequest): string[] {
  if (VISIT_TYPE === 'CARPENTER_VISIT') return [];
  // The form of a self visit takes its text apart itself.
  return VISIT_TYPE === 'SITE_VISIT' ? text.split(',').filter(Boolean) : [text];
}

/** The lead's names as they are now. */
function namesOf(store: Store, siteId: string) {
  const lead = findLead(store, siteId);
  if (!lead) throw new Refusal('NO_SUCH_SITE');
  const { SITE_ID, SQ_NAME, CUSTOMER_NAME, MOBILE_NUMBER_PRIMARY } = lead;
  return { SITE_ID, SQ_NAME, CUSTOMER_NAME, MOBILE_NUMBER_PRIMARY };
}

export function addPlan(store: Store, plan: VisitPlanRequest): void {
  const { VISIT_TYPE, SUPERVISOR_ID, CREATED_BY, CARPENTER_ID = 0 } = plan;
  const shared = { ...namesOf(store, plan.SITE_ID), VISIT_ID: ++counter(store).lastId };
  for (const visit of plan.CARPENTER_VISIT_DONE) {
    const { CARPENTER_ASSIGNED, HELPER_ASSIGNED, CARPENTER_VISIT_REASON } = visit;
    const when = whenOf(visit);
    visitPlans(store).push({
      ...{ ...shared, VISIT_TYPE, SUPERVISOR_ID, CREATED_BY, CARPENTER_ID },
      ...{ ...when, CARPENTER_ASSIGNED, HELPER_ASSIGNED },
      SUPERVISIOR_VISIT_DONE: supervisorReasons(plan).map((NAME) => ({
        NAME,
        VISIT_DATE: when.VISIT_DATE_FROM,
      })),
      CARPENTER_VISIT_DONE: CARPENTER_VISIT_REASON ? [{ NAME: CARPENTER_VISIT_REASON }] : [],
    });
  }
}

/** Every edit comes as a self visit with one reason, so the plan keeps its type and its further reasons. */
function changePlan(store: Store, plan: VisitPlanRequest): void {
  const row = visitPlans(store).find(({ VISIT_ID }) => VISIT_ID === Number(plan.VISIT_ID));
  const [visit] = plan.CARPENTER_VISIT_DONE;
  if (!row || !visit) throw new Refusal('NO_SUCH_VISIT');
  const further = row.SUPERVISIOR_VISIT_DONE?.slice(1).map(({ NAME }) => NAME) ?? [];
  Object.assign(row, whenOf(visit));
  row.SUPERVISIOR_VISIT_DONE = [plan.SUPERVISOR_VISIT_REASON, ...further].map((NAME) => ({
    NAME,
    VISIT_DATE: row.VISIT_DATE_FROM,
  }));
}

type Filter = Record<string, string | number | undefined>;

/** "", 0 and "0" stand for any value. */
function matches(row: PlannedVisitRow, filter: Filter): boolean {
  return Object.entries(filter).every(
    ([field, value]) => !value || value === '0' || String(Reflect.get(row, field)) === String(value),
  );
}

export const visitPlanning: Area = {
  operations: {
    'POST /api/main/create_visitplanner': ({ store, body }) => {
      const plan = body as VisitPlanRequest;
      if (Number(plan.VISIT_ID)) changePlan(store, plan);
      else addPlan(store, plan);
      return ok('Visit planned successfully');
    },

    'POST /api/main/getvisit_planned': ({ store, body }) =>
      ok(
        visitPlans(store)
          .filter((row) => matches(row, body as Filter))
          .map((row) => ({ ...row, ...namesOf(store, row.SITE_ID) })),
      ),

    'POST /api/main/get_siteforvisit': ({ store, user, body }) => {
      const { AGENT_CODE: dealerCode, CURRENT_STAGE } = body as { AGENT_CODE: string; CURRENT_STAGE: string };
      return ok(CURRENT_STAGE.split(',').flatMap((stage) => selectLeads(store, user, { dealerCode, stage })));
    },

    'PUT /api/main/delete_planner': ({ store, body }) => {
      const { VISIT_ID, ...where } = body as Filter;
      const rows = visitPlans(store);
      const kept = rows.filter((row) => !matches(row, Number(VISIT_ID) ? { VISIT_ID } : where));
      if (kept.length === rows.length) throw new Refusal('NO_SUCH_VISIT');
      rows.splice(0, rows.length, ...kept);
      return ok('Visit deleted successfully');
    },
  },

  masterLists: { REASON_SITE_VISIT: ['Site Readiness Check', 'Installation Review', 'Handover'] },

  seed(store) {
    for (const plan of samplePlans(store)) addPlan(store, plan);
  },
};
