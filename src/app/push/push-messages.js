import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { isIos } from '@services/device/platform';
import { openPushChannel } from '@services/device/push-channel';
import { Navigation } from '@services/navigation/navigation';
import { StageRouter } from '@services/navigation/stage-router';
import { Notifications } from '@services/records/home/notifications';
import { WaitingMessage } from '@services/records/home/waiting-message';
import { Session } from '@services/session/session';
import { UserService } from '@services/session/user.service';
function payloadOf({ data }) {
    const field = (name) => (isIos ? data[`gcm.notification.${name}`] : undefined) ?? data[name] ?? '';
    return {
        CURRENT_STAGE: field('CURRENT_STAGE'),
        SITE_ID: field('SITE_ID'),
        AGENT_CODE: field('AGENT_CODE'),
        NOTIFICATION_ID: field('NOTIFICATION_ID'),
    };
}
/** Every push message names a lead, and opens it. */
let PushMessages = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PushMessages = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PushMessages = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        session = inject(Session);
        user = inject(UserService);
        navigation = inject(Navigation);
        waiting = inject(WaitingMessage);
        router = inject(StageRouter);
        notifications = inject(Notifications);
        /** Opened once for the app's run, or each message would open its lead once per login screen. */
        channel = openPushChannel({
            token: (token) => (this.session.deviceToken = token),
            message: (message) => this.handlePushNotification(message),
        });
        /** Asks for the device's token. Without one the app works all the same. */
        async register() {
            try {
                await (await this.channel).requestToken();
            }
            catch (error) {
                console.warn(isIos ? 'ERROR: getting notification token' : 'Error with Push plugin', error);
            }
        }
        handlePushNotification(message) {
            const payload = payloadOf(message);
            // Back can lead to the login without a logout.
            const isSignedIn = !!this.user.USERNAME() && this.navigation.showing()?.name !== 'LoginPage';
            // iOS doesn't say whether a message launched the app.
            if (!isSignedIn || (message.coldstart ?? !isIos))
                return void this.waiting.keep(payload);
            this.notifications.makeRead(payload.NOTIFICATION_ID);
            this.router.moveToSingleLead('push', payload);
        }
    };
    return PushMessages = _classThis;
})();
export { PushMessages };
