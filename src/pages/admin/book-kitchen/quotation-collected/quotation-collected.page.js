import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { AmountScreenComponent, } from '@components/admin/book-kitchen/amount-screen.component';
import { quotationStep } from '@services/admin/book-kitchen/booking-steps';
import { toPaise } from '@services/values/amounts';
let QuotationCollectedPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-quotation-collected',
            imports: [AmountScreenComponent],
            template: `<app-amount-screen [site]="param1()" [screen]="screen" />`,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QuotationCollectedPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QuotationCollectedPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        screen = {
            heading: 'Quotation Amount',
            fields: [
                {
                    prompt: 'Enter the Booking amount',
                    refusal: 'Booking Amount should not be 0.',
                    starts: 'BOOKING_AMOUNT',
                },
                {
                    prompt: 'Enter the Installation amount',
                    refusal: 'Installation Amount should not be 0.',
                    starts: 'INSTALLATION_AMOUNT',
                },
            ],
            step: (BOOKING_AMOUNT, INSTALLATION_AMOUNT) => quotationStep({
                BOOKING_AMOUNT,
                INSTALLATION_AMOUNT,
                TOTAL_SITE_VALUE: toPaise(BOOKING_AMOUNT + INSTALLATION_AMOUNT),
            }),
        };
    };
    return QuotationCollectedPage = _classThis;
})();
export { QuotationCollectedPage };
