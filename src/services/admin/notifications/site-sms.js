import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { olderRequest } from '../requests/older-request';
import { siteUser, smsDetails } from './sms-details';
const NOT_SENT = 'SMS Sending failed !';
/** The text messages of a site's milestones. */
let SiteSms = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteSms = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteSms = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        /** The site's people. A failure is told, and rejects. */
        getZivavUserDetails({ AGENT_CODE, SITE_ID }, failure = 'Zivav User Details fetching failed !') {
            const query = { DEALER_CODE: AGENT_CODE, SITE_ID };
            const look = { loader: 'Getting User Details...', failure, answer: list(siteUser) };
            return this.request(this.api.getVarnouserdetails, query, look);
        }
        /**
         * After a stored step, which is done whatever becomes of this: a failure is told, and it never rejects.
         * Without `people`, as after a failed lookup, it looks them up first; if that fails, the SMS has failed.
         */
        async sendSms(site, milestone, people) {
            const known = people ?? (await this.getZivavUserDetails(site, NOT_SENT).catch(() => undefined));
            if (!known)
                return;
            const record = smsDetails(site, this.user.stored(), milestone, known);
            const look = { loader: 'Sending SMS...', failure: NOT_SENT };
            await this.request(this.api.sendSmsDetails, record, look).catch(() => undefined);
        }
    };
    return SiteSms = _classThis;
})();
export { SiteSms };
