import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted, FOUND } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import { hasEvery } from '../leads/lead-changes';
import { Leads } from '../leads/leads';
import { siteAddress } from './site-address';
let SiteAddresses = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteAddresses = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteAddresses = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        user = inject(UserService);
        leads = inject(Leads);
        writes = inject(Writes);
        /** Gives nothing when the lead has no address yet, and rejects when that can't be told. */
        async of(siteId) {
            const path = ApiEndpoints.getSiteAddress({ userId: this.user.USERNAME(), siteId });
            const stored = await this.http
                .getMethod(path)
                .then(answerOf(list(siteAddress)))
                .catch(noneIfNotFound);
            return stored[0];
        }
        /** The service keeps the whole address, so that is made from the one which is stored by then. */
        save(seen, addressOver) {
            const { SITE_ID, AGENT_CODE } = seen;
            return this.writes.write(SITE_ID, {
                kind: 'site address',
                record: addressOver(),
                replaces: true,
                before: async () => {
                    const [stored] = await Promise.all([this.of(SITE_ID), this.leads.stillWhere(seen)]);
                    return addressOver(stored);
                },
                send: async (turn, address) => {
                    const request = { SITE_ID, USER_ID: this.user.USERNAME(), AGENT_CODE, ...address };
                    return accepted(await this.http.postMethod(ApiEndpoints.addAddress, request, turn));
                },
                // The service makes the link itself.
                find: async ({ SITE_LOCATION_URL, ...typed }) => hasEvery((await this.of(SITE_ID)) ?? {}, typed) ? FOUND : undefined,
            });
        }
    };
    return SiteAddresses = _classThis;
})();
export { SiteAddresses };
