import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { AmountScreenComponent, singleAmount } from '@components/admin/book-kitchen/amount-screen.component';
let CollectBookingAmountPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-booking-amount',
            imports: [AmountScreenComponent],
            template: `<app-amount-screen [site]="param1()" [screen]="screen" />`,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CollectBookingAmountPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CollectBookingAmountPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        screen = singleAmount('Booking Amount', 'Enter the Booking amount');
    };
    return CollectBookingAmountPage = _classThis;
})();
export { CollectBookingAmountPage };
