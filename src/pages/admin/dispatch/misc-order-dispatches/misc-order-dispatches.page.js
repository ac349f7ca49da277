import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { TRACKING } from '@components/admin/dispatch/tracking-layouts';
import { TrackingScreenComponent } from '@components/admin/dispatch/tracking-screen.component';
let MiscOrderDispatchListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-misc-order-dispatches',
            imports: [TrackingScreenComponent],
            template: '<app-tracking-screen [site]="param1()" [layout]="layout" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscOrderDispatchListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscOrderDispatchListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The name of the caller. */
        param3 = input();
        layout = TRACKING.miscDispatches;
    };
    return MiscOrderDispatchListPage = _classThis;
})();
export { MiscOrderDispatchListPage };
