import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { PaymentLegFormComponent, } from '@components/admin/book-kitchen/payment-leg-form.component';
let DealerPaymentPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dealer-payment',
            imports: [PaymentLegFormComponent],
            template: `<app-payment-leg-form [site]="param1()" [leg]="leg" />`,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DealerPaymentPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DealerPaymentPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        leg = { heading: 'Dealer To Zivav', type: 'Dealer to Zivav' };
    };
    return DealerPaymentPage = _classThis;
})();
export { DealerPaymentPage };
