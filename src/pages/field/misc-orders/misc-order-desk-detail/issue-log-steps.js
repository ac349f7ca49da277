import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { Notifications } from '@services/records/home/notifications';
/** Stores the logger's steps. The screen provides it, since the issue log goes with its tab and a reply can be late. */
let IssueLogSteps = (() => {
    let _classDecorators = [Injectable()];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var IssueLogSteps = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            IssueLogSteps = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        orders = inject(MiscOrders);
        notifications = inject(Notifications);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        submit = submitter();
        back = screenCloser();
        /** The order was edited since its row was read. A step from that row would undo the edit. */
        isOutdated = signal(false);
        /** A step of this screen is on its way or stored, and will close it. */
        isClosing = signal(false);
        async miscOrderSubmit({ row, order, lines, notice, designer, success, failed, }) {
            if (this.isOutdated())
                return;
            this.isClosing.set(true);
            await this.submit({
                send: () => this.orders.edit(row.SITE_ID, order, lines),
                failed: (failure) => {
                    this.isClosing.set(false);
                    this.toasts.showFailure(failure);
                    // By then the screen has heard whether somebody has edited the order.
                    if (failed)
                        setTimeout(() => this.isOutdated() || failed());
                },
                done: async () => {
                    if (notice)
                        await this.loader.during(this.createNotification(row, notice, designer()), 'Sending Notification to Designer');
                    await this.dialogs.notice('Success!', success);
                    await this.back();
                },
            });
        }
        createNotification(row, { LAST_ACTION_PERFORMED, reason }, designer) {
            const notice = {
                LAST_ACTION_PERFORMED,
                APP_NAME: 'ZIVAV',
                NOTIFICATION_REMARK: reason ?? '',
                NOTIFICATION_SENT_FROM_DESIGNATION: 'MISC_ORDER_LOGGER',
                NOTIFICATION_SENT_FROM_NAME: row.SUPERVISOR_NAME ?? '',
                NOTIFICATON_SENT_TO: row.DEALER_CODE ?? '',
            };
            const forInformation = {
                ...notice,
                CREATED_BY: row.CREATED_BY ?? '',
                NOTIFICATION_TYPE: 'Others',
            };
            return this.notifications.announce(row, { ...forInformation, NOTIFICATION_SENT_TO_DESIGNATION: designer }, { ...forInformation, NOTIFICATION_SENT_TO_DESIGNATION: 'DNO' }, {
                ...notice,
                NOTIFICATION_SENT_TO_DESIGNATION: 'SUPERVISOR',
                NOTIFICATION_TYPE: reason === undefined ? 'Others' : 'Focused',
            });
        }
    };
    return IssueLogSteps = _classThis;
})();
export { IssueLogSteps };
