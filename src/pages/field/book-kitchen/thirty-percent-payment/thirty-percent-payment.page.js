import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { paidSiteOf, SharePaymentComponent } from '@components/book-kitchen/share-payment.component';
import { THIRTY_PERCENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
/** The 30% payment, recorded while the kitchen is made. The dealer's balance only informs: it stops no debit. */
let ThirtyPercentPaymentPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-thirty-percent-payment',
            imports: [SharePaymentComponent],
            template: `
    <app-share-payment heading="30% Payment Collections" [site]="site()" [kind]="kinds[from()]">
      @if (sufficientMsg() === 'Sufficient Dealer Balance') {
        <p>
          <span class="badge">{{ sufficientMsg() }}</span>
        </p>
      } @else if (sufficientMsg() === 'Insufficient Dealer Balance') {
        <p>
          <span class="badge overdue">{{ sufficientMsg() }}</span>
        </p>
      }
    </app-share-payment>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ThirtyPercentPaymentPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ThirtyPercentPaymentPage = _classThis = _classDescriptor.value;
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
        records = inject(PaymentRecords);
        kinds = THIRTY_PERCENT_KINDS;
        site = computed(() => paidSiteOf(this));
        sufficientMsg = signal('');
        ngOnInit() {
            void this.records
                .getOsCheck(this.leadId(), this.agentCode())
                .then((answer) => this.sufficientMsg.set(answer));
        }
    };
    return ThirtyPercentPaymentPage = _classThis;
})();
export { ThirtyPercentPaymentPage };
