import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { id, needed } from '../../requests/reader';
import { AdminUser, fullName } from '../../session/admin-user';
import { environment } from '../../settings/environment';
import { textOf } from '../../values/held';
import { olderRequest } from '../requests/older-request';
function notificationRecord(site, user, notice) {
    return {
        SITE_ID: Number(site.SITE_ID),
        CURRENT_STAGE: notice.stage ?? textOf(site.CURRENT_STAGE),
        CUSTOMER_NAME: site.CUSTOMER_NAME ?? '',
        APP_NAME: environment.APP_NAME,
        NOTIFICATION_SENT_FROM_DESIGNATION: notice.from,
        NOTIFICATION_SENT_FROM_ID: user.PCode,
        NOTIFICATION_SENT_FROM_NAME: fullName(user),
        NOTIFICATION_SENT_TO_DESIGNATION: notice.to,
        NOTIFICATON_SENT_TO: site.AGENT_CODE ?? '',
        LAST_ACTION_PERFORMED: notice.text,
        NOTIFICATION_REMARK: notice.remark ?? '',
        WHEN_NOTIFICATION_READ: '',
        NOTIFICATION_STATUS: 'New',
        NOTIFICATION_TYPE: notice.type,
        CREATED_BY: user.PCode,
    };
}
let NotificationSender = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var NotificationSender = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            NotificationSender = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        /** For a step that needs the notification's id, and so stops when it fails. The failure is told. */
        send(site, notice) {
            const record = notificationRecord(site, this.user.stored(), notice);
            const look = { loader: 'Sending Notification...', failure: 'Notification Sending failed !' };
            return this.request(this.api.createNotification, record, { ...look, answer: needed(id) });
        }
        /** After a stored step, which is done whatever becomes of this: a failure is told, and it never rejects. */
        async announce(site, notice) {
            await Promise.allSettled([notice.to].flat().map((to) => this.send(site, { ...notice, to })));
        }
    };
    return NotificationSender = _classThis;
})();
export { NotificationSender };
