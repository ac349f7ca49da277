import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf, rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted, confirmed, FOUND } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import { concerns, hasEvery, isWhereSeen, LeadChanges } from '../leads/lead-changes';
import { Leads } from '../leads/leads';
import { deskMembers, deskSite, olDeskOrder } from './desk-site';
import { entriesOf, olSiteUpdate } from './ol-updates';
const ORDERS_AT_ONCE = 50;
const membersIn = (reply) => deskMembers.read(reply?.USER_DATA)?.MASTER ?? [];
/** What lies on the desks, and who works there. Lists and members take the user's id for the dealer code. */
let Desks = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Desks = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Desks = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        user = inject(UserService);
        changes = inject(LeadChanges);
        leads = inject(Leads);
        writes = inject(Writes);
        async sites(desk) {
            const request = { AGENT_CODE: this.user.USERNAME() };
            return rowsOf(deskSite)(await this.http.postMethod(ApiEndpoints[desk], request));
        }
        async ordersToLog(LIMIT, OFFSET) {
            const reply = await this.readOrders(LIMIT, OFFSET);
            return { rows: rowsOf(olDeskOrder)(reply), total: Number(reply?.TOTAL_LEAD_COUNT) || 0 };
        }
        /** Records what the desk has entered of an order. Rejects unless the reply says that it was stored. */
        updateOrder(seen, entries) {
            return this.writes.write(seen.SITE_ID, {
                kind: 'order',
                record: entries,
                replaces: true,
                before: async () => olSiteUpdate({ ...(await this.orderNow(seen)), ...entries }),
                send: async (turn, update) => {
                    const reply = confirmed(await this.http.postMethod(ApiEndpoints.olUpdateSite, update, turn));
                    this.changes.stored(entriesOf(update));
                    return reply;
                },
                find: async (update) => {
                    if (!hasEvery(await this.orderNow(seen), entries))
                        return undefined;
                    this.changes.stored(entriesOf(update));
                    return FOUND;
                },
            });
        }
        /**
         * An order as it lies on the desk now, with what the ERP has answered. Rejects when it is no longer where the person
         * has `seen` it.
         */
        async orderNow(seen) {
            let total = 1;
            for (let offset = 0; offset < total; offset += ORDERS_AT_ONCE) {
                const reply = await this.readOrders(ORDERS_AT_ONCE, offset);
                const orders = answerOf(list(olDeskOrder))(reply);
                const order = orders.find((row) => concerns(row, seen));
                if (order && isWhereSeen(seen, order))
                    return order;
                if (order || !orders.length)
                    break;
                total = Number(reply?.TOTAL_LEAD_COUNT) || 0;
            }
            await this.leads.stillWhere(seen);
            throw new Error('The order is not on the desk');
        }
        /** Has an SMS sent about a new SO document. Rejects when that is refused. */
        async notifySMSCall(siteId) {
            return accepted(await this.http.getMethod(ApiEndpoints.sms_notify(siteId)));
        }
        readOrders(LIMIT, OFFSET) {
            const request = { AGENT_CODE: this.user.USERNAME(), LIMIT, OFFSET };
            return this.http.postMethod(ApiEndpoints.getSiteOL, request);
        }
        async designCentreMembers() {
            return membersIn(await this.http.getMethod(ApiEndpoints.dcAuth(this.user.USERNAME())));
        }
        async members(desk) {
            return membersIn(await this.http.postMethod(ApiEndpoints[desk], { AGENT_CODE: this.user.USERNAME() }));
        }
    };
    return Desks = _classThis;
})();
export { Desks };
