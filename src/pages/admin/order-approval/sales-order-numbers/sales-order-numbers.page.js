import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { OrderNumbersComponent } from '@components/admin/order-approval/order-numbers.component';
let SalesOrderNumbersPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-sales-order-numbers',
            imports: [OrderNumbersComponent],
            template: '<app-order-numbers heading="Sales Order Number" member="SO_NUMBER" [site]="param1()" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SalesOrderNumbersPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SalesOrderNumbersPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
    };
    return SalesOrderNumbersPage = _classThis;
})();
export { SalesOrderNumbersPage };
