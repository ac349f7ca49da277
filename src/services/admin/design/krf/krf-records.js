import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../../../device/device-storage';
import { LoginApiProvider } from '../../../requests/older/login-api.provider';
import { byName, list, record } from '../../../requests/reader';
import { AdminUser } from '../../../session/admin-user';
import { environment } from '../../../settings/environment';
import { convertCurrentDate } from '../../../values/dates';
import { olderRequest } from '../../requests/older-request';
import { siteQuery } from '../../sites/site-query';
import { isAnswer } from './krf-record';
const answers = list(byName({ read: (value) => (isAnswer(value) ? value : undefined) }));
const krf = record({
    KITCHEN_INFO: answers,
    COOKING_ZONE: answers,
    WET_ZONE: answers,
    DRY_ZONE: answers,
    OTHER: answers,
});
const LIMIT = { limit: 40_000 };
/** The kitchen requirement forms. Both requests show their loader, tell their failure, and then reject. */
let KrfRecords = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var KrfRecords = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            KrfRecords = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        storage = inject(DeviceStorage);
        /** A site's form; nothing while it has none. */
        async KRFDetails(site) {
            const query = siteQuery.requirementForm(this.user.USERID(), site);
            const look = { ...LIMIT, loader: 'Fetching KRF...', failure: 'KRF fetching failed !' };
            return (await this.request(this.api.GetKRFNow, query, { ...look, answer: list(krf) }))[0];
        }
        /** Builds a site's record, and keeps it on the device in place of the last one. */
        keep(site, sections) {
            const record = {
                APP_ID: environment.APP_NAME,
                CREATION_DATE: convertCurrentDate(),
                APP_VERSION: environment.APP_VERSION,
                SITE_ID: site.SITE_ID,
                CUST_ID: site.CUST_ID ?? '',
                AGENT_CODE: this.user.USERID(),
                PCODE: this.user.PCode(),
                ...sections,
            };
            this.storage.set({ KRF: JSON.stringify(record) }).catch(() => undefined);
            return record;
        }
        pushKRFNow(record) {
            const look = {
                ...LIMIT,
                loader: 'Updating KRF...',
                failure: 'KRF form failed to update. Please try again.',
            };
            return this.request(this.api.addKRFNow, record, look);
        }
    };
    return KrfRecords = _classThis;
})();
export { KrfRecords };
