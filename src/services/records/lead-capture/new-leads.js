import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted, confirmed, FOUND, nonEmpty } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import { hasEvery, LeadChanges } from '../leads/lead-changes';
import { lead } from '../leads/lead-reader';
let NewLeads = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var NewLeads = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            NewLeads = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        user = inject(UserService);
        changes = inject(LeadChanges);
        writes = inject(Writes);
        create(record) {
            const { CUST_ID, CURRENT_STAGE } = record;
            const stored = (reply) => {
                this.changes.stored({ CUST_ID, CURRENT_STAGE });
                return reply;
            };
            return this.writes.write(CUST_ID, {
                kind: 'new lead',
                record,
                before: async () => {
                    const before = await this.leadsLike(record).catch(() => []);
                    const known = `This customer has a new lead of this name already: ${before.join(', ')}.`;
                    // Most often it was sent from a form that was left too early, or by a colleague.
                    if (before.length)
                        await this.writes.confirm(`${known} Do you want to create another one?`);
                    return before;
                },
                send: async (turn) => stored(nonEmpty(accepted(await this.http.postMethod(ApiEndpoints.createLead, record, turn)))),
                find: async (before) => (await this.leadsLike(record)).some((id) => !before.includes(id)) ? stored(FOUND) : undefined,
            });
        }
        /** Whether the other unit has it can't be looked up here. */
        passOn(record) {
            const isNew = 'CUSTOMER_MOBILE' in record;
            return this.writes.write(isNew ? record.CUSTOMER_MOBILE : record.SITE_ID, {
                kind: 'cross lead',
                record,
                send: async (turn) => confirmed(await (isNew
                    ? this.http.postMethod(ApiEndpoints.sendCrossLead, record, turn)
                    : this.http.putMethod(ApiEndpoints.sendCrossLead, record, turn))),
            });
        }
        async leadsLike(wanted) {
            const { AGENT_CODE, CUST_ID, CURRENT_STAGE, PROJECT_TYPE, SQ_NAME } = wanted;
            const userId = this.user.USERNAME();
            const path = ApiEndpoints.dashboardSearch({ agentCode: AGENT_CODE, userId, searchValue: CUST_ID });
            const found = await this.http
                .getMethod(path)
                .then(answerOf(list(lead)))
                .catch(noneIfNotFound);
            return found
                .filter((row) => hasEvery(row, { CUST_ID, CURRENT_STAGE, PROJECT_TYPE, SQ_NAME }))
                .map(({ SITE_ID }) => SITE_ID);
        }
    };
    return NewLeads = _classThis;
})();
export { NewLeads };
