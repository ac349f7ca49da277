import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
/**
 * The step that a `submitter()` is busy with. Each has its own, unless its screen lists this under `providers`:
 * then all parts of the screen share one, and none of their steps can overtake another.
 */
let StepUnderWay = (() => {
    let _classDecorators = [Injectable()];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StepUnderWay = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StepUnderWay = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        exists = false;
        /** While it is being sent: brings back its loader, which Back may have closed. */
        showLoader;
    };
    return StepUnderWay = _classThis;
})();
export { StepUnderWay };
