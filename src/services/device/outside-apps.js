import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../events/app-events';
import { environment } from '../settings/environment';
import { isAndroid, isIos, isPlatformNative } from './platform';
/** The ways out of the app: system browser, dialer, chat app, and closing it. */
let OutsideApps = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OutsideApps = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OutsideApps = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        events = inject(AppEvents);
        /** A page may open a window for some five seconds after a tap. Only the installed Android app always may. */
        mayOpenWindow() {
            // Older browsers don't tell.
            return isAndroid || navigator.userActivation?.isActive !== false;
        }
        /** Links come from the services, so only web addresses are followed. */
        openInBrowser(link) {
            if (!/^https?:\/\//i.test(link.trim()))
                return;
            // The installed app's web view hands foreign addresses to the system browser.
            window.open(link, '_blank', 'noopener');
        }
        /** Anybody may have typed the number, and a code such as "*21*…#" would forward all calls of this phone. */
        call(phoneNumber) {
            const number = String(phoneNumber ?? '').replaceAll(/\s/g, '');
            if (!/^\+?\d+$/.test(number))
                return this.events.publish('numberRefused');
            const url = `tel:${number}`;
            if (!isIos) {
                window.open(url, '_self');
                return;
            }
            import('@capacitor/app-launcher')
                .then(({ AppLauncher }) => AppLauncher.openUrl({ url }))
                .then(() => console.log('Launched dialer!'), (error) => console.error('Error launching dialer', error));
        }
        /** False for what is no number. */
        launchWhatsapp(mobileNumber) {
            if (!/^\d+$/.test(mobileNumber ?? ''))
                return false;
            this.openInBrowser(`${environment.chatSendLinkBase}?phone=91${mobileNumber}`);
            return true;
        }
        /** A browser tab can't be closed from within, so there it does nothing. */
        exitApp() {
            if (!isPlatformNative)
                return;
            import('@capacitor/app')
                .then(({ App }) => App.exitApp())
                .catch((error) => console.warn('The app could not be closed', error));
        }
    };
    return OutsideApps = _classThis;
})();
export { OutsideApps };
