import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { LeadValuesComponent } from '@components/dispatch/lead-values.component';
import { orderValues } from '@components/dispatch/view-values';
/** The numbers, ready dates and value of a lead's order. */
let OrderDetailsViewPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-order-details-view',
            imports: [LeadValuesComponent],
            template: `
    <app-lead-values
      heading="Order Details"
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [pick]="values"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderDetailsViewPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderDetailsViewPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        values = orderValues;
    };
    return OrderDetailsViewPage = _classThis;
})();
export { OrderDetailsViewPage };
