import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { paidSiteOf, SharePaymentComponent } from '@components/book-kitchen/share-payment.component';
import { SEVENTY_PERCENT_LEGS } from '@services/records/book-kitchen/payment-details';
/** One leg of the 70% payment, recorded while the kitchen is booked. */
let SeventyPercentPaymentPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-seventy-percent-payment',
            imports: [SharePaymentComponent],
            template: '<app-share-payment heading="Payment Collections" [site]="site()" [kind]="legs[from()]" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SeventyPercentPaymentPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SeventyPercentPaymentPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input();
        from = input.required();
        customerName = input();
        soNumber = input();
        crmNumber = input();
        agentCode = input.required();
        legs = SEVENTY_PERCENT_LEGS;
        site = computed(() => paidSiteOf(this));
    };
    return SeventyPercentPaymentPage = _classThis;
})();
export { SeventyPercentPaymentPage };
