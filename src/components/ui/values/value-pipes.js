import { __esDecorate, __runInitializers } from "tslib";
import { Pipe } from '@angular/core';
import { dayText, momentText } from '@services/values/dates';
import { rupees } from '@services/values/amounts';
/** "26-12-2026", whatever spelling the service sent. */
let DayPipe = (() => {
    let _classDecorators = [Pipe({ name: 'day' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DayPipe = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DayPipe = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        transform = dayText;
    };
    return DayPipe = _classThis;
})();
export { DayPipe };
/** "26-12-2026 07:05 PM" */
let MomentPipe = (() => {
    let _classDecorators = [Pipe({ name: 'moment' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MomentPipe = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MomentPipe = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        transform = momentText;
    };
    return MomentPipe = _classThis;
})();
export { MomentPipe };
/** "₹ 2,52,500" */
let RupeesPipe = (() => {
    let _classDecorators = [Pipe({ name: 'rupees' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RupeesPipe = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RupeesPipe = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        transform = rupees;
    };
    return RupeesPipe = _classThis;
})();
export { RupeesPipe };
