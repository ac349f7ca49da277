import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { confirmed, FOUND, nonEmpty } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import { Leads } from '../leads/leads';
import { byRmField, isOfOpenCabinet, RM_FIELDS, rmOptions, rmPlanOf, storedRmPlan, } from './rm-plan';
/** The raw materials planned for a lead's kitchen. Every call rejects when it fails or is refused. */
let RmPlans = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RmPlans = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RmPlans = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        user = inject(UserService);
        leads = inject(Leads);
        writes = inject(Writes);
        async getdropdown() {
            const reply = confirmed(await this.http.getMethod(ApiEndpoints.getRmDropdown));
            const lists = new Map(answerOf(rmOptions)(reply).flatMap((part) => Object.entries(part)));
            return byRmField((field) => lists.get(RM_FIELDS[field]) ?? []);
        }
        /** A lead without a plan has an empty one, whatever the reply's `SUCCESS` then says. */
        async getRmPlanning(leadId) {
            const reply = nonEmpty(await this.http.getMethod(ApiEndpoints.getRmPlanning(leadId)));
            const hasNone = Array.isArray(reply.USER_DATA) && !reply.USER_DATA.length;
            return hasNone ? rmPlanOf() : rmPlanOf(answerOf(list(storedRmPlan))(reply)[0]);
        }
        /** Stores a plan that is made from the one that is stored by then. */
        save(seen, planOf) {
            const { SITE_ID, AGENT_CODE } = seen;
            const recordOf = (plan) => {
                const OPEN_CABINET = plan.isOpenCabinet === 'Yes';
                return {
                    SITE_ID,
                    USER_ID: this.user.USERNAME(),
                    AGENT_CODE,
                    OPEN_CABINET,
                    ...byRmField((field) => (OPEN_CABINET || !isOfOpenCabinet(field) ? plan[field] : '')),
                };
            };
            return this.writes.write(SITE_ID, {
                kind: 'RM plan',
                record: planOf(rmPlanOf()),
                replaces: true,
                before: async () => {
                    const [stored] = await Promise.all([this.getRmPlanning(SITE_ID), this.leads.stillWhere(seen)]);
                    return recordOf(planOf(stored));
                },
                send: (turn, record) => this.http.postMethod(ApiEndpoints.createRmPlanning, record, turn),
                find: async (record) => {
                    const stored = recordOf(await this.getRmPlanning(SITE_ID));
                    return JSON.stringify(stored) === JSON.stringify(record) ? FOUND : undefined;
                },
            });
        }
    };
    return RmPlans = _classThis;
})();
export { RmPlans };
