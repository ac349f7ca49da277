import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { workItems } from '../../records/installation/site-work';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { AdminUser } from '../../session/admin-user';
import { olderRequest } from '../requests/older-request';
import { setWorkDetails, siteWorkQuery, siteWorkRecord, workMasterQuery } from './site-work';
export const GETTING_SITE_WORK = { loader: 'Getting Site Work...' };
/** The installation work of a site. A refusal rejects too: without the master nothing would be pending. */
let SiteWorkRecords = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteWorkRecords = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteWorkRecords = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        /** The master merged with what is recorded. `look` holds for both requests, unless the master gets its own. */
        async workOf(site, look, masterLook = look) {
            return setWorkDetails(await this.getSiteWorkMaster(site, masterLook), await this.getSiteWorkDetails(site, look));
        }
        getSiteWorkDetails(site, look) {
            const after = [this.api.CreateSiteWorkDetails];
            return this.list(this.api.GetSiteWorkDetails, siteWorkQuery(site), { ...look, after });
        }
        /** Adds works that were done on one day, "yyyy/MM/dd HH:mm:ss". The caller tells a failure. */
        async saveSiteWork(site, works, workDate) {
            await this.request(this.api.CreateSiteWorkDetails, siteWorkRecord(site, works, workDate, this.user.PCode()), {
                loader: 'Submitting Site Work Details...',
                needs: 'OK and SUCCESS',
            });
        }
        getSiteWorkMaster(site, look) {
            return this.list(this.api.GetSiteWorkMaster, workMasterQuery(site), look);
        }
        list(operation, query, look) {
            return this.request(operation, query, { ...look, needs: 'OK and SUCCESS', answer: workItems });
        }
    };
    return SiteWorkRecords = _classThis;
})();
export { SiteWorkRecords };
