import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { isWhereSeen, LeadChanges } from '../../records/leads/lead-changes';
import { hasArrived } from '../../records/leads/lead-update';
import { MOVED_ON } from '../../records/leads/leads';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { GetCreatedLeadsProvider, UpdateSiteProvider } from '../../requests/older/small-providers';
import { asItCame, list } from '../../requests/reader';
import { refusal } from '../../requests/replies';
import { AdminUser } from '../../session/admin-user';
import { Writes } from '../../writes/writes';
import { olderRequest, olderWrite } from '../requests/older-request';
import { siteQuery } from './site-query';
import { site as siteReader, siteHistory } from './site-reader';
import { siteUpdate } from './site-update';
/** One site's lookups and updates. All reject as `olderRequest` does. */
let Sites = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Sites = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Sites = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        user = inject(AdminUser);
        lookups = inject(GetCreatedLeadsProvider);
        updates = inject(UpdateSiteProvider);
        api = inject(LoginApiProvider);
        changes = inject(LeadChanges);
        writes = inject(Writes);
        store = olderWrite();
        /** The site as it is stored now; nothing when the service doesn't know it. */
        async reload(site, look) {
            const query = siteQuery.one(this.user.USERID(), site);
            const read = () => this.request(this.lookups.getSiteNow, query, { ...look, answer: list(siteReader) });
            return (await this.writes.latest(site.SITE_ID, read))[0];
        }
        history(site, look) {
            const query = siteQuery.history(this.user.USERID(), site);
            return this.request(this.updates.getHistory, query, { ...look, answer: siteHistory });
        }
        /**
         * Records a step. The service keeps the whole site that it is sent, so that is made from the site as it is stored by
         * then; a step that takes more from the site than its own values is a function of it. Nothing is sent once the site
         * is no longer where the person has `seen` it. Resolves with the site as the step has left it.
         */
        async update(seen, step, look) {
            const stepOn = (site) => (typeof step === 'function' ? step(site) : step);
            const bodyOf = (read) => {
                const site = asItCame(read);
                return siteUpdate(site, this.user.stored(), stepOn(site));
            };
            const { form } = stepOn(seen);
            let site = seen;
            await this.store(seen.SITE_ID, {
                kind: 'lead',
                operation: this.operationOf(form),
                record: bodyOf(seen),
                replaces: true,
                // The pending amount follows the move to dispatch, and is sent with the site from before it.
                before: async () => (site = form === 'dispatch' ? seen : await this.whereSeen(seen)),
                bodyOf,
                find: async (before) => {
                    const now = await this.current(seen);
                    return hasArrived(bodyOf(before), before, now) ? { SUCCESS: 1, USER_DATA: undefined } : undefined;
                },
            }, look);
            const { activity, sets } = stepOn(site);
            const change = {
                ...(form === 'lost' && { STATUS: 'LOST' }),
                ...sets,
                SITE_ID: site.SITE_ID,
                LAST_UPDATE_ACTIVITY: activity,
            };
            this.changes.stored(change);
            return { ...site, ...change };
        }
        async current(site) {
            const read = await this.reload(site);
            if (!read)
                throw new Error('No such site');
            return read;
        }
        async whereSeen(seen) {
            const site = await this.current(seen);
            if (isWhereSeen(seen, site))
                return site;
            this.writes.changed(seen.SITE_ID);
            throw refusal(MOVED_ON);
        }
        operationOf(form) {
            if (form === 'test')
                return this.updates.updateSiteNow1;
            if (form === 'dispatch')
                return this.updates.updateDispatch;
            return form === 'workflow' ? this.api.workFlowController : this.updates.updateSiteNow;
        }
    };
    return Sites = _classThis;
})();
export { Sites };
