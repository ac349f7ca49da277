import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { separteKeyValuePair } from '../../requests/param-value';
import { list } from '../../requests/reader';
import { accepted, confirmed, FOUND, refusal, succeeded } from '../../requests/replies';
import { Writes } from '../../writes/writes';
import { hasEvery, isWhereSeen, LeadChanges } from './lead-changes';
import { lead } from './lead-reader';
import { hasArrived } from './lead-update';
export const MOVED_ON = 'This lead has moved on. Your entry was not saved.';
let Leads = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Leads = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Leads = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        changes = inject(LeadChanges);
        writes = inject(Writes);
        /** Gives nothing when the service has no such lead, and rejects when the request fails. */
        loadLead(leadId, dealerCode) {
            const request = separteKeyValuePair({ AGENT_CODE: dealerCode, SITE_ID: leadId });
            return this.writes.latest(leadId, async () => {
                const reply = await this.http.postMethod(ApiEndpoints.getLeadById, request);
                return succeeded(reply) ? answerOf(list(lead))(reply)[0] : undefined;
            });
        }
        /** For a screen that can show nothing without its lead: rejects also when there is none. */
        async requireLead(leadId, dealerCode) {
            const lead = await this.loadLead(leadId, dealerCode);
            if (!lead)
                throw new Error('The service has no such lead');
            return lead;
        }
        /**
         * Records a step on a lead. The service keeps the whole record that it is sent, so that is made from the lead as it
         * is stored by then: `leads.step(lead, (lead) => visitUpdate(lead, …))`. Nothing is sent once the lead is no longer
         * where the person has `seen` it. Resolves with the lead as the step has left it.
         */
        step(seen, updateOf, channel = 'post') {
            return this.change(seen, updateOf, (update, turn) => this.send(update, channel, turn));
        }
        /** As `step`, for an operation of its own. */
        change(seen, updateOf, send) {
            return this.writes.write(seen.SITE_ID, {
                kind: 'lead',
                record: updateOf(seen),
                replaces: true,
                before: async () => {
                    const lead = await this.stillWhere(seen);
                    return { lead, update: updateOf(lead) };
                },
                send: async (turn, { lead, update }) => {
                    accepted(await send(update, turn));
                    this.changes.stored(update);
                    return { ...lead, ...update };
                },
                find: async ({ lead, update }) => {
                    const now = await this.requireLead(seen.SITE_ID, seen.AGENT_CODE);
                    if (!hasArrived(update, lead, now))
                        return undefined;
                    this.changes.stored(update);
                    return now;
                },
            });
        }
        /**
         * The lead as it is stored now, for a write that rests on where the person has `seen` it. Rejects when it has moved on,
         * and has the screens show that.
         */
        async stillWhere(seen) {
            const lead = await this.requireLead(seen.SITE_ID, seen.AGENT_CODE);
            if (isWhereSeen(seen, lead))
                return lead;
            this.writes.changed(seen.SITE_ID);
            throw refusal(MOVED_ON);
        }
        /** Gives a lead a new target date. */
        setTarget(seen, TARGET_SLA_DATE, TARGET_SLA_REMARKS, SLA_TYPE) {
            const { SITE_ID, CURRENT_STAGE } = seen;
            const target = { SITE_ID, TARGET_SLA_DATE, TARGET_SLA_REMARKS, CURRENT_STAGE, SLA_TYPE };
            return this.change(seen, () => target, async (update, turn) => confirmed(await this.http.putMethod(ApiEndpoints.updateLeadInfo, update, turn)));
        }
        /**
         * Stores details that no update of the whole lead carries. `left` is what the lead holds afterwards, where that is
         * more. Rejects unless the service says that it did.
         */
        updateDetails(seen, SERVICE_TYPE, detailsOf, left = detailsOf) {
            const { SITE_ID, AGENT_CODE } = seen;
            return this.writes.write(SITE_ID, {
                kind: SERVICE_TYPE,
                record: detailsOf(seen),
                replaces: true,
                before: () => this.stillWhere(seen),
                send: async (turn, lead) => {
                    const request = { SITE_ID, ...detailsOf(lead), SERVICE_TYPE };
                    const reply = confirmed(await this.http.postMethod(ApiEndpoints.updateLeadDetails, request, turn));
                    this.changes.stored({ SITE_ID });
                    return reply;
                },
                find: async (lead) => {
                    if (!hasEvery(await this.requireLead(SITE_ID, AGENT_CODE), left(lead)))
                        return undefined;
                    this.changes.stored({ SITE_ID });
                    return FOUND;
                },
            });
        }
        send(body, channel, turn) {
            if (channel === 'put')
                return this.http.putMethod(ApiEndpoints.testUpdate, body, turn);
            const path = channel === 'rm' ? ApiEndpoints.updateRMLead : ApiEndpoints.updateLeadInfo;
            return this.http.postMethod(path, body, turn);
        }
    };
    return Leads = _classThis;
})();
export { Leads };
