import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { isPlatformNative } from '../device/platform';
import { Dialogs } from '../feedback/dialogs';
import { Navigation } from '../navigation/navigation';
import { Session } from '../session/session';
/** The two questions that the device's Back asks: `onBack(() => rules.askForHome('NotificationPage'))`. */
let BackRules = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var BackRules = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            BackRules = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        dialogs = inject(Dialogs);
        navigation = inject(Navigation);
        outside = inject(OutsideApps);
        session = inject(Session);
        async askForHome(home) {
            if (await this.dialogs.ask([], 'Do you want to go to Home ?'))
                await this.navigation.openAnew(home);
        }
        /** A browser tab can't be closed from within, so there it ends where the next start would begin: at the login. */
        async exitApp() {
            if (!(await this.dialogs.ask([], 'Do you really want to log off ?')))
                return;
            if (isPlatformNative)
                return this.outside.exitApp();
            await this.session.logoutLocally();
            await this.navigation.startOver();
        }
    };
    return BackRules = _classThis;
})();
export { BackRules };
