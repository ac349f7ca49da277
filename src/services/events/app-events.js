import { __esDecorate, __runInitializers } from "tslib";
import { DestroyRef, inject, Injectable } from '@angular/core';
/** The app-wide event bus. Handlers run at once, in the order in which they subscribed. */
let AppEvents = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AppEvents = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AppEvents = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        bus = new EventTarget();
        publish(event) {
            this.bus.dispatchEvent(new Event(event));
        }
        /** Returns the function that ends the subscription. */
        subscribe(event, handler) {
            this.bus.addEventListener(event, handler);
            return () => this.bus.removeEventListener(event, handler);
        }
        /** To be called after whatever changes a counter of the side menu. */
        refreshMenuCounter() {
            this.publish('UpdateBurgerMenuCounter');
        }
    };
    return AppEvents = _classThis;
})();
export { AppEvents };
/** Subscribes for as long as the calling component or service lives. */
export function onAppEvent(event, handler) {
    inject(DestroyRef).onDestroy(inject(AppEvents).subscribe(event, () => void handler()));
}
