import { inject, Injectable } from '@angular/core';
import { answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { separteKeyValuePair } from '../../requests/param-value';
import { asItCame, holds, list } from '../../requests/reader';
import { type ApiResponse, RECORDED_MEANWHILE } from '../../requests/replies';
import { sameDay } from '../../values/dates';
import { Changes } from '../../writes/changes';
import { SAVED_BEFORE } from '../../writes/only-one';
import { type Write, Writes } from '../../writes/writes';
import type { CarpenterRecord } from '../carpenters/carpenter';
import { Carpenters } from '../carpenters/carpenters';
import type { LeadInfo } from '../leads/lead';
import { lead } from '../leads/lead-reader';
import { Leads } from '../leads/leads';
import {
  areSameReasons,
  BLANK_VISIT,
  plannedVisit,
  type PlannedVisitRow,
  type SeenVisit,
  type VisitPlanRequest,
  type VisitRow,
  type VisitType,
} from './visit-plan';

/** A query for all planned visits. The service wants all these keys. */
const ANY_VISIT = {
  CARPENTER_ASSIGNED: '',
  CARPENTER_ID: 0,
  CARPENTER_VISIT_REASON: '',
  CREATED_BY: '',
  HELPER_ASSIGNED: '',
  SITE_ID: '',
  SUPERVISOR_ID: '',
  SUPERVISOR_VISIT_REASON: '',
  UPDATED_BY: '',
  VISIT_DATE_FROM: '',
  VISIT_DATE_TO: '',
  VISIT_ID: '0',
  VISIT_TIME_FROM: '',
  VISIT_TIME_TO: '',
  VISIT_TYPE: '' as VisitType | '',
};

const STAGES_WITH_VISITS = 'DISPATCH,ORDER_LOGGING,ORDER_LOG,INSTALLATION,SITE_CLOSURE,CLOSED';

/** A list of visits to several leads follows this: `followWrites(VISIT_PLANS, …)`. */
export const VISIT_PLANS = 'visit plans';

const CHANGED_MEANWHILE = 'This visit has been changed meanwhile. Your entry was not saved.';

type Hours = Pick<SeenVisit, 'VISIT_DATE_FROM' | 'VISIT_TIME_FROM' | 'VISIT_TIME_TO'>;

const isSameTime = (one: Hours, other: Hours) =>
  sameDay(one.VISIT_DATE_FROM, other.VISIT_DATE_FROM) &&
  one.VISIT_TIME_FROM === other.VISIT_TIME_FROM &&
  one.VISIT_TIME_TO === other.VISIT_TIME_TO;

const reasonsOf = ({ SUPERVISIOR_VISIT_DONE = [] }: SeenVisit) =>
  SUPERVISIOR_VISIT_DONE.map(({ NAME }) => NAME);

const isUnchanged = (row: SeenVisit, seen: SeenVisit) =>
  row.VISIT_ID === seen.VISIT_ID &&
  String(row.CARPENTER_ID ?? '') === String(seen.CARPENTER_ID ?? '') &&
  isSameTime(row, seen) &&
  reasonsOf(row).join() === reasonsOf(seen).join();

const HOURS = ['VISIT_DATE_FROM', 'VISIT_DATE_TO', 'VISIT_TIME_FROM', 'VISIT_TIME_TO'];

const isStoredAs = (row: PlannedVisitRow, plan: VisitPlanRequest) =>
  holds(plannedVisit, row, plan, ['SITE_ID']) &&
  plan.CARPENTER_VISIT_DONE.some((visit) => holds(plannedVisit, row, visit, HOURS)) &&
  areSameReasons(reasonsOf(row), [plan.SUPERVISOR_VISIT_REASON]);

const slotsOf = ({ CARPENTER_VISIT_DONE }: VisitPlanRequest) =>
  CARPENTER_VISIT_DONE.map((visit: VisitRow) =>
    [
      visit.VISIT_DATE_FROM,
      visit.VISIT_TIME_FROM,
      visit.CARPENTER_VISIT_REASON,
      visit.HELPER_ASSIGNED,
    ].join(),
  )
    .sort()
    .join('\n');

/** Makes a carpenter's plan for one lead: as it is `booked` with him, and as the user has it `wanted`. */
interface SlotBooking {
  booked: (carpenter: CarpenterRecord) => VisitPlanRequest;
  wanted: (carpenter: CarpenterRecord) => VisitPlanRequest;
}

/** The planned visits of supervisors and carpenters. Every operation rejects when it is refused. */
@Injectable({ providedIn: 'root' })
export class VisitPlans {
  private readonly http = inject(HttpHelper);
  private readonly leads = inject(Leads);
  private readonly carpenters = inject(Carpenters);
  private readonly writes = inject(Writes);
  private readonly changes = inject(Changes);

  /**
   * Stores a supervisor's new visit. With `seen`, the lead must still be where the user saw it. For a
   * reason in `onlyOnce`, there must be no visit yet.
   */
  planVisit(
    plan: VisitPlanRequest,
    {
      seen,
      onlyOnce = [],
      whenStored,
    }: { seen?: LeadInfo; onlyOnce?: readonly string[]; whenStored?: () => unknown } = {},
  ): Promise<ApiResponse> {
    const { SITE_ID, CREATED_BY, VISIT_TYPE } = plan;
    const planned = () => this.plannedVisits({ SITE_ID, CREATED_BY, VISIT_TYPE });
    return this.store(SITE_ID, {
      kind: VISIT_TYPE,
      entries: plan,
      before: async ({ isCorrection }) => {
        const [visits] = await Promise.all([planned(), seen && this.leads.stillWhere(seen)]);
        const isTaken = (row: PlannedVisitRow) =>
          isStoredAs(row, plan) || reasonsOf(row).some((reason) => onlyOnce.includes(reason));
        const reason = isCorrection ? SAVED_BEFORE : RECORDED_MEANWHILE;
        if (visits.some(isTaken)) this.changes.turnDown(reason, SITE_ID, VISIT_PLANS);
      },
      send: (turn) => this.http.postMethod(ApiEndpoints.createVisitPlanner, plan, turn),
      find: async () => (await planned()).some((row) => isStoredAs(row, plan)),
      whenStored,
    });
  }

  /** Gives a supervisor's visit another day, other hours or another reason. */
  changeVisit(plan: VisitPlanRequest, seen: SeenVisit): Promise<ApiResponse> {
    const { SITE_ID, VISIT_ID } = plan;
    return this.store(SITE_ID, {
      kind: `visit ${VISIT_ID}`,
      entries: plan,
      another: 'replaces',
      before: async ({ isCorrection }) => {
        if (!isCorrection) await this.stillAsSeen(SITE_ID, seen);
      },
      send: (turn) => this.http.postMethod(ApiEndpoints.createVisitPlanner, plan, turn),
      find: async () =>
        (await this.plannedVisits({ SITE_ID })).some(
          (row) => row.VISIT_ID === VISIT_ID && isStoredAs(row, plan),
        ),
    });
  }

  /**
   * Stores a carpenter's plan for a lead. It replaces the plan before, so it is made from what is booked with
   * him by then.
   */
  bookSlots(seen: CarpenterRecord, { booked, wanted }: SlotBooking): Promise<ApiResponse> {
    const record = wanted(seen);
    const now = () => this.carpenters.renewed(seen, record.SITE_ID);
    return this.store(record.SITE_ID, {
      kind: `plan of carpenter ${seen.CARPENTER_ID}`,
      entries: record,
      another: 'replaces',
      before: async () => wanted(await now()),
      send: (turn, plan) => this.http.postMethod(ApiEndpoints.createVisitPlanner, plan, turn),
      find: async (plan) => slotsOf(booked(await now())) === slotsOf(plan),
    });
  }

  /** Reads planned visits, in the order in which they were stored. */
  plannedVisits(filter: Partial<typeof ANY_VISIT> = {}): Promise<PlannedVisitRow[]> {
    return this.select({ ...ANY_VISIT, ...filter });
  }

  /** Reads the first carpenter's visit that was planned for a site, in any stage. */
  async getCarpenterVisitInfo(SITE_ID: string): Promise<PlannedVisitRow | undefined> {
    return (await this.plannedVisits({ SITE_ID, VISIT_TYPE: 'CARPENTER_VISIT' }))[0];
  }

  /** Reads all visits that are planned for a supervisor, at any site. */
  visitsOfSupervisor(SUPERVISOR_ID: string): Promise<PlannedVisitRow[]> {
    return this.select({ VISIT_ID: 0, ...BLANK_VISIT, SUPERVISOR_ID, CREATED_BY: '', UPDATED_BY: '' });
  }

  /** Reads the dealer's leads that are far enough along to be visited. */
  sitesForVisit(USER_ID: string, AGENT_CODE: string): Promise<LeadInfo[]> {
    const query = { USER_ID, ...separteKeyValuePair({ AGENT_CODE, CURRENT_STAGE: STAGES_WITH_VISITS }) };
    return answerOrNone(list(lead), this.http.postMethod(ApiEndpoints.getSiteForVisit, query));
  }

  deleteVisit(visit: PlannedVisitRow): Promise<ApiResponse> {
    const { SITE_ID, CARPENTER_ID, VISIT_DATE_TO: VISIT_DATE_FROM, VISIT_TYPE, VISIT_ID } = asItCame(visit);
    const record = { SITE_ID, CARPENTER_ID, VISIT_DATE_FROM, VISIT_TYPE, VISIT_ID: VISIT_ID ?? 0 };
    return this.store(SITE_ID, {
      kind: `deletion of visit ${VISIT_ID}`,
      entries: record,
      before: () => this.stillAsSeen(SITE_ID, visit),
      send: (turn) => this.http.putMethod(ApiEndpoints.deletePlanner, record, turn),
      // A visit that was only changed counts as still there. A carpenter's slots share one id, so there the
      // times are compared.
      find: async () =>
        !(await this.plannedVisits({ SITE_ID })).some((row) =>
          Number(CARPENTER_ID) ? isUnchanged(row, visit) : row.VISIT_ID === visit.VISIT_ID,
        ),
    });
  }

  private async stillAsSeen(SITE_ID: string, seen: SeenVisit): Promise<void> {
    if ((await this.plannedVisits({ SITE_ID })).some((row) => isUnchanged(row, seen))) return;
    this.changes.turnDown(CHANGED_MEANWHILE, SITE_ID, VISIT_PLANS);
  }

  private store<Basis = undefined>(SITE_ID: string, write: Write<ApiResponse, Basis>): Promise<ApiResponse> {
    return this.writes.write(SITE_ID, { ...write, lists: [VISIT_PLANS] });
  }

  private async select(query: object): Promise<PlannedVisitRow[]> {
    return answerOrNone(list(plannedVisit), this.http.postMethod(ApiEndpoints.myplanerGet, query));
  }
}
