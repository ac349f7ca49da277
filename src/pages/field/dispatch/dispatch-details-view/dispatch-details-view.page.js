import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { LeadValuesComponent } from '@components/dispatch/lead-values.component';
import { dispatchValues } from '@components/dispatch/view-values';
/** How a lead's order was invoiced, sent and delivered. */
let DispatchDetailsViewPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dispatch-details-view',
            imports: [LeadValuesComponent],
            template: `
    <app-lead-values
      heading="Dispatch Details"
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [pick]="values"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchDetailsViewPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchDetailsViewPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        values = dispatchValues;
    };
    return DispatchDetailsViewPage = _classThis;
})();
export { DispatchDetailsViewPage };
