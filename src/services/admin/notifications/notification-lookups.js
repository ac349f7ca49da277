import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { rowsOf } from '../../requests/answers';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { id, number, optional, record, text } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { environment } from '../../settings/environment';
import { olderRequest } from '../requests/older-request';
const notification = record({
    NOTIFICATION_ID: id,
    SITE_ID: text,
    CURRENT_STAGE: text,
    CUSTOMER_NAME: text,
    LAST_ACTION_PERFORMED: text,
    NOTIFICATION_REMARK: text,
    NOTIFICATION_SENT_FROM_ID: text,
    NOTIFICATION_SENT_FROM_DESIGNATION: text,
    NOTIFICATION_STATUS: text,
    NOTIFICATION_TYPE: text,
    WHEN_NOTIFICATION_SENT: optional(text),
});
const queryCount = record({ SITE_ID: text, NEW_QUERY: number });
/** A notification left blank but for its reader and its type. */
function notificationQuery(user, NOTIFICATION_TYPE) {
    return {
        NOTIFICATION_ID: 0,
        SITE_ID: 0,
        CURRENT_STAGE: '',
        CUSTOMER_NAME: '',
        APP_NAME: environment.APP_NAME,
        NOTIFICATION_SENT_FROM_DESIGNATION: '',
        NOTIFICATION_SENT_FROM_ID: '',
        NOTIFICATION_SENT_FROM_NAME: '',
        NOTIFICATION_SENT_TO_DESIGNATION: user.DESIGNATION,
        NOTIFICATON_SENT_TO: user.DEALER_CODE,
        LAST_ACTION_PERFORMED: '',
        NOTIFICATION_REMARK: '',
        WHEN_NOTIFICATION_SENT: '',
        WHEN_NOTIFICATION_READ: '',
        NOTIFICATION_STATUS: '',
        NOTIFICATION_TYPE,
        CREATED_BY: '',
        UPDATED_BY: '',
    };
}
/** What is waiting for the user's designation. The reads tell their failure, and reject. */
let NotificationLookups = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var NotificationLookups = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            NotificationLookups = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        list(type) {
            return this.read(notification, this.api.getNotification, type);
        }
        /** The number of new queries, by site id. Of two rows for one site the first counts. */
        async queryCounts() {
            const counts = await this.read(queryCount, this.api.getNotificationCount, 'Query');
            return new Map(counts.toReversed().map((row) => [row.SITE_ID, row.NEW_QUERY]));
        }
        /** Resolves with whether the mark was stored. Nobody asked for it, so a failure stays silent. */
        markRead(NOTIFICATION_ID, loader) {
            const mark = { NOTIFICATION_ID, NOTIFICATION_STATUS: 'Read', UPDATED_BY: this.user.PCode() };
            return this.request(this.api.notificationUpdateForRead, mark, { loader, needs: 'SUCCESS' }).then(() => true, () => false);
        }
        async read(row, operation, type) {
            const reply = await this.request(operation, notificationQuery(this.user.stored(), type), {
                loader: 'Fetching Notifications...',
                failure: 'Notification fetching failed !',
                needs: 'SUCCESS',
            });
            return rowsOf(row)(reply);
        }
    };
    return NotificationLookups = _classThis;
})();
export { NotificationLookups };
