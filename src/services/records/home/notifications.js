import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Toasts } from '../../feedback/toasts';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { notification } from './notification';
let Notifications = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Notifications = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Notifications = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        toasts = inject(Toasts);
        user = inject(UserService);
        /**
         * Writes a "Focused" notification from the signed-in user about the lead, unless the step says otherwise.
         * The reply's `USER_DATA` is its id. Rejects when it is refused.
         */
        async create(lead, step) {
            const { NOTIFICATION_SENT_TO_DESIGNATION, LAST_ACTION_PERFORMED, ...others } = step;
            const record = {
                SITE_ID: lead.SITE_ID,
                CURRENT_STAGE: lead.CURRENT_STAGE,
                CUSTOMER_NAME: lead.CUSTOMER_NAME ?? '',
                APP_NAME: ApiEndpoints.appName,
                NOTIFICATION_SENT_FROM_DESIGNATION: this.user.DESIGNATION(),
                NOTIFICATION_SENT_FROM_ID: this.user.USERNAME(),
                NOTIFICATION_SENT_FROM_NAME: this.user.fullName(),
                NOTIFICATION_SENT_TO_DESIGNATION,
                NOTIFICATON_SENT_TO: lead.AGENT_CODE,
                LAST_ACTION_PERFORMED,
                NOTIFICATION_REMARK: '',
                WHEN_NOTIFICATION_READ: '',
                NOTIFICATION_STATUS: 'New',
                NOTIFICATION_TYPE: 'Focused',
                CREATED_BY: this.user.USERNAME(),
                ...others,
            };
            return accepted(await this.http.postMethod(ApiEndpoints.createNotification, record));
        }
        /** Tells the others of a step that is stored. It never rejects: the user learns when they were not reached. */
        announce(lead, ...steps) {
            return this.toasts.tellUnlessNotified(...steps.map((step) => this.create(lead, step)));
        }
        /** Rejects when the request fails. */
        async list(reader) {
            const path = ApiEndpoints.getNotificationList(reader);
            const reply = await this.http.getMethod(path);
            return list(notification).read(reply?.USER_MESSAGE) ?? [];
        }
        /** Rejects when the request fails. What the reply says makes no difference. */
        async markRead(notificationId) {
            await this.http.getMethod(ApiEndpoints.readNotification(notificationId));
        }
        /** For a push message, whose lead opens whatever becomes of the mark. */
        makeRead(notificationId) {
            this.markRead(notificationId).catch(() => console.warn('A notification could not be marked read'));
        }
    };
    return Notifications = _classThis;
})();
export { Notifications };
