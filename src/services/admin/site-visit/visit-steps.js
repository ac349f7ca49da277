import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { UPDATING_SITES } from '../sites/site-looks';
import { BOOKING_DATES } from '../sites/site-update';
import { Sites } from '../sites/sites';
const LOOK = { ...UPDATING_SITES, needs: 'OK and SUCCESS' };
/** The updates around a site visit, which differ in their activity and in what they set. */
let VisitSteps = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var VisitSteps = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            VisitSteps = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        sites = inject(Sites);
        record(site, activity, sets, look) {
            const step = { activity, sets, agent: 'user', blanks: BOOKING_DATES, values: 'texts' };
            return this.sites.update(site, step, { ...LOOK, ...look });
        }
    };
    return VisitSteps = _classThis;
})();
export { VisitSteps };
