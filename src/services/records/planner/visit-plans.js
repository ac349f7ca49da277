import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { separteKeyValuePair } from '../../requests/param-value';
import { asItCame, list } from '../../requests/reader';
import { accepted, FOUND, RECORDED_MEANWHILE, refusal } from '../../requests/replies';
import { sameDay } from '../../values/dates';
import { Writes } from '../../writes/writes';
import { Carpenters } from '../carpenters/carpenters';
import { lead } from '../leads/lead-reader';
import { Leads } from '../leads/leads';
import { plannedVisit, } from './visit-plan';
/** The service wants every key of a query. An empty text or a zero stands for any value. */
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
    VISIT_TYPE: '',
};
const STAGES_WITH_VISITS = 'DISPATCH,ORDER_LOGGING,ORDER_LOG,INSTALLATION,SITE_CLOSURE,CLOSED';
/** What shows the visits to several leads follows this. */
export const VISIT_PLANS = 'visit plans';
const CHANGED_MEANWHILE = 'This visit has been changed meanwhile. Your entry was not saved.';
const isSameTime = (one, other) => sameDay(one.VISIT_DATE_FROM, other.VISIT_DATE_FROM) &&
    one.VISIT_TIME_FROM === other.VISIT_TIME_FROM &&
    one.VISIT_TIME_TO === other.VISIT_TIME_TO;
const reasonsOf = ({ SUPERVISIOR_VISIT_DONE = [] }) => SUPERVISIOR_VISIT_DONE.map(({ NAME }) => NAME);
const isUnchanged = (row, seen) => row.VISIT_ID === seen.VISIT_ID &&
    String(row.CARPENTER_ID ?? '') === String(seen.CARPENTER_ID ?? '') &&
    isSameTime(row, seen) &&
    reasonsOf(row).join() === reasonsOf(seen).join();
/** Several reasons can come back as one text. */
function isStoredAs(row, plan) {
    const stored = reasonsOf(row).join();
    return (row.SITE_ID === String(plan.SITE_ID) &&
        plan.CARPENTER_VISIT_DONE.some((visit) => isSameTime(row, visit)) &&
        plan.SUPERVISOR_VISIT_REASON.split(',').every((reason) => stored.includes(reason)));
}
const slotsOf = ({ CARPENTER_VISIT_DONE }) => CARPENTER_VISIT_DONE.map((visit) => [
    visit.VISIT_DATE_FROM,
    visit.VISIT_TIME_FROM,
    visit.CARPENTER_VISIT_REASON,
    visit.HELPER_ASSIGNED,
].join())
    .sort()
    .join('\n');
/** The planned visits of supervisors and carpenters. Every operation rejects when it is refused. */
let VisitPlans = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var VisitPlans = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            VisitPlans = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        leads = inject(Leads);
        carpenters = inject(Carpenters);
        writes = inject(Writes);
        /** A supervisor's new visit. It can rest on where a lead is, and on reasons for which there is only one visit. */
        planVisit(plan, { seen, onlyOnce = [] } = {}) {
            const { SITE_ID, CREATED_BY, VISIT_TYPE } = plan;
            const planned = () => this.plannedVisits({ SITE_ID, CREATED_BY, VISIT_TYPE }).catch(noneIfNotFound);
            return this.store(SITE_ID, {
                kind: VISIT_TYPE,
                record: plan,
                before: async () => {
                    if (seen)
                        await this.leads.stillWhere(seen);
                    const isTaken = (row) => isStoredAs(row, plan) || reasonsOf(row).some((reason) => onlyOnce.includes(reason));
                    if ((await planned()).some(isTaken))
                        this.refuse(SITE_ID, RECORDED_MEANWHILE);
                },
                send: (turn) => this.http.postMethod(ApiEndpoints.createVisitPlanner, plan, turn),
                find: async () => (await planned()).some((row) => isStoredAs(row, plan)),
            });
        }
        /** Gives a supervisor's visit another day, other hours or another reason. */
        changeVisit(plan, seen) {
            const { SITE_ID, VISIT_ID } = plan;
            return this.store(SITE_ID, {
                kind: `visit ${VISIT_ID}`,
                record: plan,
                replaces: true,
                before: () => this.stillAsSeen(SITE_ID, seen),
                send: (turn) => this.http.postMethod(ApiEndpoints.createVisitPlanner, plan, turn),
                find: async () => (await this.ofSite(SITE_ID)).some((row) => row.VISIT_ID === VISIT_ID && isStoredAs(row, plan)),
            });
        }
        /** A carpenter's plan takes the place of the one before, so it is made from what is booked with him by then. */
        bookSlots(seen, { booked, wanted }) {
            const record = wanted(seen);
            const now = () => this.carpenters.renewed(seen, record.SITE_ID);
            return this.store(record.SITE_ID, {
                kind: `plan of carpenter ${seen.CARPENTER_ID}`,
                record,
                replaces: true,
                before: async () => wanted(await now()),
                send: (turn, plan) => this.http.postMethod(ApiEndpoints.createVisitPlanner, plan, turn),
                find: async (plan) => slotsOf(booked(await now())) === slotsOf(plan),
            });
        }
        /** In the order in which they were stored. */
        plannedVisits(filter = {}) {
            return this.list(plannedVisit, ApiEndpoints.myplanerGet, { ...ANY_VISIT, ...filter });
        }
        /** The site's first planned carpenter visit, in whichever stage that was. */
        async getCarpenterVisitInfo(SITE_ID) {
            return (await this.plannedVisits({ SITE_ID, VISIT_TYPE: 'CARPENTER_VISIT' }).catch(noneIfNotFound))[0];
        }
        /** Everything that is planned for one supervisor, at whichever site. */
        visitsOfSupervisor(SUPERVISOR_ID) {
            return this.list(plannedVisit, ApiEndpoints.myplanerGet, {
                VISIT_ID: 0,
                SITE_ID: 0,
                SUPERVISOR_ID,
                CARPENTER_ID: 0,
                VISIT_TYPE: '',
                SUPERVISOR_VISIT_REASON: '',
                CARPENTER_VISIT_REASON: '',
                CARPENTER_ASSIGNED: '',
                HELPER_ASSIGNED: '',
                VISIT_DATE_FROM: '',
                VISIT_DATE_TO: '',
                VISIT_TIME_FROM: '',
                VISIT_TIME_TO: '',
                CREATED_BY: '',
                UPDATED_BY: '',
            });
        }
        /** The dealer's leads that are far enough along to be visited. */
        sitesForVisit(USER_ID, AGENT_CODE) {
            const filter = separteKeyValuePair({ AGENT_CODE, CURRENT_STAGE: STAGES_WITH_VISITS });
            return this.list(lead, ApiEndpoints.getSiteForVisit, { USER_ID, ...filter });
        }
        deleteVisit(visit) {
            const { SITE_ID, CARPENTER_ID, VISIT_DATE_TO: VISIT_DATE_FROM, VISIT_TYPE, VISIT_ID } = asItCame(visit);
            const record = { SITE_ID, CARPENTER_ID, VISIT_DATE_FROM, VISIT_TYPE, VISIT_ID: VISIT_ID ?? 0 };
            return this.store(SITE_ID, {
                kind: `deletion of visit ${VISIT_ID}`,
                record,
                before: () => this.stillAsSeen(SITE_ID, visit),
                send: (turn) => this.http.putMethod(ApiEndpoints.deletePlanner, record, turn),
                find: async () => !(await this.ofSite(SITE_ID)).some((row) => isUnchanged(row, visit)),
            });
        }
        ofSite(SITE_ID) {
            return this.plannedVisits({ SITE_ID }).catch(noneIfNotFound);
        }
        async stillAsSeen(SITE_ID, seen) {
            if ((await this.ofSite(SITE_ID)).some((row) => isUnchanged(row, seen)))
                return;
            this.refuse(SITE_ID, CHANGED_MEANWHILE);
        }
        refuse(SITE_ID, reason) {
            this.writes.changed(SITE_ID);
            this.writes.changed(VISIT_PLANS);
            throw refusal(reason);
        }
        /** The lead's own readers hear of it anyway. */
        store(SITE_ID, write) {
            const tell = (reply) => {
                this.writes.changed(VISIT_PLANS);
                return reply;
            };
            return this.writes.write(SITE_ID, {
                ...write,
                send: async (turn, ground) => tell(accepted(await write.send(turn, ground))),
                find: async (ground) => ((await write.find(ground)) ? tell(FOUND) : undefined),
            });
        }
        async list(row, path, query) {
            return answerOf(list(row))(await this.http.postMethod(path, query));
        }
    };
    return VisitPlans = _classThis;
})();
export { VisitPlans };
