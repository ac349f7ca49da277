import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
const TRIES = 3;
const PAUSE = 2000;
/** The codes with which a browser and the phones say that the person refused: asking again would only nag. */
const REFUSALS = [1, 'OS-PLUG-GLOC-0003', 'OS-PLUG-GLOC-0008', 'OS-PLUG-GLOC-0009'];
/** Where the device is. The two texts go into records; they are empty until a position is known. */
let DevicePosition = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DevicePosition = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DevicePosition = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        currentLatitude = '';
        currentLongitude = '';
        /** The `LOCATION` of comments. */
        get location() {
            return `${this.currentLatitude},${this.currentLongitude}`;
        }
        /** Asks for the permission where it is still needed; rejects when it is refused or no position comes. */
        async read({ enableHighAccuracy = false } = {}) {
            const { Geolocation } = await import('@capacitor/geolocation');
            const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy });
            this.currentLatitude = String(coords.latitude);
            this.currentLongitude = String(coords.longitude);
            return { latitude: coords.latitude, longitude: coords.longitude };
        }
        /** An accurate position, for which a receiver may need a few tries. Gives nothing once it is cancelled. */
        async getCurrentPosition(cancelled) {
            for (let tries = 1; !cancelled.aborted; tries++) {
                try {
                    const position = await this.read({ enableHighAccuracy: true });
                    return cancelled.aborted ? undefined : position;
                }
                catch (failure) {
                    if (REFUSALS.includes(failure.code)) {
                        console.warn('Error requesting location permissions', failure);
                        break;
                    }
                    console.warn('Error in getting current Position - ', failure);
                }
                if (tries === TRIES)
                    break;
                await new Promise((resume) => setTimeout(resume, PAUSE));
            }
            return undefined;
        }
    };
    return DevicePosition = _classThis;
})();
export { DevicePosition };
