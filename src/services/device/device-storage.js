import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { Preferences } from '@capacitor/preferences';
/** Plain values that outlive the app's run. Secrets belong in `SecureStore`. */
let DeviceStorage = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeviceStorage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeviceStorage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        async get(key) {
            return (await Preferences.get({ key })).value;
        }
        async set(values) {
            await Promise.all(Object.entries(values).map(([key, value]) => Preferences.set({ key, value: value ?? '' })));
        }
        async remove(...keys) {
            await Promise.all(keys.map((key) => Preferences.remove({ key })));
        }
        clear() {
            return Preferences.clear();
        }
    };
    return DeviceStorage = _classThis;
})();
export { DeviceStorage };
