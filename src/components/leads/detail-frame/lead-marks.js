import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { BRAND } from '@services/records/design/design-project';
/** The fast-track mark of the details from the booking on: `<app-fast-track marker>` in the frame. */
let FastTrackComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-fast-track',
            template: `
    @if (lead()?.IS_QUENTA) {
      <span class="badge counter" title="Fast-track lead">QUENTA</span>
    }
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FastTrackComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FastTrackComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
    };
    return FastTrackComponent = _classThis;
})();
export { FastTrackComponent };
/** The unit type of a lead of the brand, and nothing for any other. */
let UnitTypeComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-unit-type',
            template: `
    @if (lead().SOURCE_OF_LEAD === brand) {
      <p>
        <span class="muted">Zorez Unit Type : </span
        ><strong>{{ lead().ZOREZ_UNIT_TYPE || 'Not Applicable' }}</strong>
      </p>
    }
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UnitTypeComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UnitTypeComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        brand = BRAND;
    };
    return UnitTypeComponent = _classThis;
})();
export { UnitTypeComponent };
