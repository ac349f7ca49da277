import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../../device/device-storage';
import { StageRouter } from '../../navigation/stage-router';
import { Notifications } from './notifications';
const KEY = 'hasBackgroundNotification';
/** The push message that launched the app, or came before anybody had signed in. */
let WaitingMessage = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var WaitingMessage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            WaitingMessage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        storage = inject(DeviceStorage);
        notifications = inject(Notifications);
        router = inject(StageRouter);
        keep(message) {
            return this.storage.set({ [KEY]: JSON.stringify({ message }) });
        }
        /** Opens its lead, once. */
        async open(profile) {
            const stored = await this.storage.get(KEY);
            if (!stored)
                return;
            void this.storage.remove(KEY);
            const { message } = JSON.parse(stored);
            this.notifications.makeRead(message.NOTIFICATION_ID);
            this.router.moveToSingleLead(profile, message);
        }
    };
    return WaitingMessage = _classThis;
})();
export { WaitingMessage };
