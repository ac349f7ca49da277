import { eachDayOfInterval, format, parseISO } from 'date-fns';
import { type Slot, slotOf, takesSlot } from '../../../src/services/records/planner/visit-plan-times.ts';
import type {
  PlannedVisitRow,
  VisitPlanRequest,
  VisitRow,
} from '../../../src/services/records/planner/visit-plan.ts';
import { type Area, ok, Refusal } from '../../area.ts';
import { day } from '../../dates.ts';
import { samplePlans } from '../../seed/visit-plans.ts';
import { findLead, selectLeads } from '../../store/leads.ts';
import { type Store, table } from '../../store/store.ts';

/** Every planned visit, oldest first. The rows of one card of the weekly planner share their `VISIT_ID`. */
export const visitPlans = table(() => [] as PlannedVisitRow[]);

/** The visits without which no site can be closed. */
export const REQUIRED_VISITS = ['Site Readiness Check', 'Installation Review', 'Handover'];

const counter = table(() => ({ lastId: 5000 }));

export const nextVisitId = (store: Store) => ++counter(store).lastId;

/** The day and the times of a visit. A self visit sends its day with slashes and a time. */
function whenOf({ VISIT_DATE_FROM, VISIT_TIME_FROM, VISIT_TIME_TO }: VisitRow) {
  const date = VISIT_DATE_FROM.slice(0, 10).replaceAll('/', '-');
  return { VISIT_DATE_FROM: date, VISIT_DATE_TO: date, VISIT_TIME_FROM, VISIT_TIME_TO };
}

function supervisorReasons({ VISIT_TYPE, SUPERVISOR_VISIT_REASON: text }: VisitPlanRequest): string[] {
  if (VISIT_TYPE === 'CARPENTER_VISIT') return [];
  // A self visit keeps its reasons as one text, since its form takes that apart itself.
  return VISIT_TYPE === 'SITE_VISIT' ? text.split(',').filter(Boolean) : [text];
}

/** The lead's id, names and mobile number as they are now. */
export function namesOf(store: Store, siteId: string) {
  const lead = findLead(store, siteId);
  if (!lead) throw new Refusal('NO_SUCH_SITE');
  const { SITE_ID, SQ_NAME, CUSTOMER_NAME, MOBILE_NUMBER_PRIMARY } = lead;
  return { SITE_ID, SQ_NAME, CUSTOMER_NAME, MOBILE_NUMBER_PRIMARY };
}

function rowsOf(store: Store, plan: VisitPlanRequest): PlannedVisitRow[] {
  const { VISIT_TYPE, SUPERVISOR_ID, CREATED_BY, CARPENTER_ID = 0 } = plan;
  const names = namesOf(store, plan.SITE_ID);
  const cardIds = new Map<string, number>();
  return plan.CARPENTER_VISIT_DONE.map((visit) => {
    const { CARPENTER_ASSIGNED, HELPER_ASSIGNED, CARPENTER_VISIT_REASON } = visit;
    const when = whenOf(visit);
    // A card of the planner holds the visits of one day with the same reason. The phase doesn't matter.
    const card = `${when.VISIT_DATE_FROM} ${CARPENTER_VISIT_REASON?.split(' ')[0]}`;
    const VISIT_ID = cardIds.get(card) ?? nextVisitId(store);
    cardIds.set(card, VISIT_ID);
    return {
      ...names,
      VISIT_ID,
      VISIT_TYPE,
      SUPERVISOR_ID,
      CREATED_BY,
      CARPENTER_ID,
      ...when,
      CARPENTER_ASSIGNED,
      HELPER_ASSIGNED,
      SUPERVISIOR_VISIT_DONE: supervisorReasons(plan).map((NAME) => ({
        NAME,
        VISIT_DATE: when.VISIT_DATE_FROM,
      })),
      CARPENTER_VISIT_DONE: CARPENTER_VISIT_REASON ? [{ NAME: CARPENTER_VISIT_REASON }] : [],
    };
  });
}

export function addPlan(store: Store, plan: VisitPlanRequest): void {
  visitPlans(store).push(...rowsOf(store, plan));
}

/** All days of a visit. In the administrator build, a carpenter's visit can take several. */
export function daysOf({ VISIT_DATE_FROM: first, VISIT_DATE_TO: last }: PlannedVisitRow): string[] {
  if (last <= first) return [first];
  return eachDayOfInterval({ start: parseISO(first), end: parseISO(last) }).map((one) =>
    format(one, 'yyyy-MM-dd'),
  );
}

export function isBooked(
  rows: PlannedVisitRow[],
  CARPENTER_ID: number | string | undefined,
  date: string,
  slot: Slot,
): boolean {
  return rows.some(
    (row) => matches(row, { CARPENTER_ID }) && daysOf(row).includes(date) && takesSlot(row, slot),
  );
}

/** Stores a carpenter's plan, in place of all coming slots that this supervisor has for him on the lead. */
function replacePlan(store: Store, plan: VisitPlanRequest): void {
  const { SITE_ID, SUPERVISOR_ID, CARPENTER_ID } = plan;
  if (!Number(CARPENTER_ID)) throw new Refusal('NO_SUCH_CARPENTER');
  const rows = visitPlans(store);
  const isOwn = (row: PlannedVisitRow) => matches(row, { SITE_ID, SUPERVISOR_ID, CARPENTER_ID });
  const isReplaced = (row: PlannedVisitRow) => isOwn(row) && row.VISIT_DATE_FROM >= day() && !!slotOf(row);
  const planned = rowsOf(store, plan);
  for (const visit of planned) {
    const slot = slotOf(visit);
    const holds = (among: PlannedVisitRow[]) =>
      slot && isBooked(among, CARPENTER_ID, visit.VISIT_DATE_FROM, slot);
    if (holds(rows) && !holds(rows.filter(isOwn))) throw new Refusal('Carpenter_is_already_booked');
  }
  // A visit of several days that has begun keeps its past days.
  for (const row of rows.filter((one) => isOwn(one) && slotOf(one) && one.VISIT_DATE_FROM < day()))
    if (row.VISIT_DATE_TO >= day()) row.VISIT_DATE_TO = day(-1);
  const position = rows.findIndex(isReplaced);
  const kept = rows.filter((row) => !isReplaced(row));
  rows.splice(0, rows.length, ...kept.toSpliced(position < 0 ? kept.length : position, 0, ...planned));
}

/** Changes a visit. Each edit sends one reason as a self visit, so the type and further reasons are kept. */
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

/** Whether a row fits a filter, in which "", 0 and "0" stand for any value. */
export function matches(row: object, filter: Filter): boolean {
  return Object.entries(filter).every(
    ([field, value]) => !value || value === '0' || String(Reflect.get(row, field)) === String(value),
  );
}

export const visitPlanning: Area = {
  operations: {
    'POST /api/main/create_visitplanner': ({ store, body }) => {
      const plan = body as VisitPlanRequest;
      if (plan.VISIT_TYPE === 'CARPENTER_VISIT') replacePlan(store, plan);
      else if (Number(plan.VISIT_ID)) changePlan(store, plan);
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

  masterLists: { REASON_SITE_VISIT: [...REQUIRED_VISITS, 'Complaint'] },

  seed(store) {
    for (const plan of samplePlans(store)) addPlan(store, plan);
  },
};
