import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { OrderNumbersComponent } from '@components/admin/order-approval/order-numbers.component';
let PurchaseOrderNumbersPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-purchase-order-numbers',
            imports: [OrderNumbersComponent],
            template: '<app-order-numbers heading="Purchase Order Number" member="PO_NUMBER" [site]="param1()" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PurchaseOrderNumbersPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PurchaseOrderNumbersPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
    };
    return PurchaseOrderNumbersPage = _classThis;
})();
export { PurchaseOrderNumbersPage };
