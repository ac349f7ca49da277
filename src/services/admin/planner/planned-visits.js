import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../../events/app-events';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { id, list, optional, record, text } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { olderRequest } from '../requests/older-request';
import { siteQuery } from '../sites/site-query';
import { site } from '../sites/site-reader';
import { visitQuery } from './visit-plan-record';
/** The loader's text while the visits of a kind are read. */
export const LOADING_VISITS = {
    SITE_VISIT: 'Loading Site Visits...',
    CARPENTER_VISIT: 'Loading Carpenter Visits...',
};
const SITES_LOOK = { loader: LOADING_VISITS.SITE_VISIT, needs: 'OK and SUCCESS' };
const done = list(record({ NAME: text, VISIT_DATE: text }));
const visit = record({
    VISIT_ID: optional(id),
    SITE_ID: text,
    CUSTOMER_NAME: text,
    SQ_NAME: text,
    ADDRESS: text,
    CURRENT_STAGE: text,
    VISIT_DATE_FROM: text,
    VISIT_DATE_TO: text,
    VISIT_TIME_FROM: text,
    VISIT_TIME_TO: text,
    CARPENTER_ASSIGNED: text,
    CARPENTER_MOBILE: text,
    SUPERVISIOR_VISIT_DONE: done,
    CARPENTER_VISIT_DONE: done,
});
/** The planned visits, whose rows come with every member present. All reject as `olderRequest` does. */
let PlannedVisits = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PlannedVisits = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PlannedVisits = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        events = inject(AppEvents);
        /** A site's visits, whoever has planned them. */
        ofSite(kind, site, look) {
            return this.read(visitQuery(kind, { siteId: site.SITE_ID }), look);
        }
        /** The visits that the signed-in user has planned. */
        ofUser(kind, look) {
            return this.read(visitQuery(kind, { createdBy: this.user.PCode() }), look);
        }
        /** The sites of one stage, or of several joined by ",", each with its carpenter and its done visits. */
        getSiteForVisits(stages, options = SITES_LOOK) {
            const query = siteQuery.ofStage(this.user.USERID(), stages);
            return this.request(this.api.getSiteForVisits, query, { ...options, answer: list(site) });
        }
        async create(plan) {
            const [operation, loader] = plan.VISIT_TYPE === 'SITE_VISIT'
                ? [this.api.CreateSiteVisitNow, 'Creating Site Visit...']
                : [this.api.CreateCarpenterVisitNow, 'Creating Carpenter Visit...'];
            await this.request(operation, plan, { loader, needs: 'OK and SUCCESS' });
            this.events.publish('visitPlanned');
        }
        read(query, look) {
            const after = [this.api.CreateSiteVisitNow, this.api.CreateCarpenterVisitNow];
            const options = { ...look, after, needs: 'OK and SUCCESS', answer: list(visit) };
            return this.request(this.api.GetSiteVisits, query, options);
        }
    };
    return PlannedVisits = _classThis;
})();
export { PlannedVisits };
