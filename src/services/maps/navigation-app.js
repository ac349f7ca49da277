import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { environment } from '../settings/environment';
/** Hands a trip to the device's navigation app, by the provider's plain link. */
let NavigationApp = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var NavigationApp = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            NavigationApp = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        outside = inject(OutsideApps);
        /** Points are latitude and longitude, joined by a comma. Without a start the app finds its own. */
        navigate(destination, start) {
            const link = new URL(environment.navigationLinkBase);
            link.searchParams.set('destination', destination);
            if (start)
                link.searchParams.set('origin', start);
            link.searchParams.set('travelmode', 'driving');
            this.outside.openInBrowser(link.href);
        }
    };
    return NavigationApp = _classThis;
})();
export { NavigationApp };
