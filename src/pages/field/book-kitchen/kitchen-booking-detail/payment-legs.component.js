import { __esDecorate, __runInitializers } from "tslib";
import { Component, effect, inject, input, untracked } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { Navigation } from '@services/navigation/navigation';
import { paymentOf, SEVENTY_PERCENT_LEGS, } from '@services/records/book-kitchen/payment-details';
import { PaymentRecords, sharePaymentParamsOf } from '@services/records/book-kitchen/payment-records';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
/** The way to both legs of the 70% payment, and to their receipts. */
let PaymentLegsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-payment-legs',
            imports: [StepRowComponent],
            host: { class: 'side-by-side' },
            template: `
    @for (from of payers; track from) {
      @let kind = legs[from];
      @let isPaid = !!paymentOf(payments.value(), kind);
      <div class="leg">
        <button
          note="70% Payment"
          [appStepRow]="kind"
          [lookup]="payments"
          [done]="isPaid"
          [status]="isPaid ? 'Collected' : 'Not Collected'"
          [disabled]="readOnly() && payments.state() === 'answered' && !isPaid"
          (click)="moveToPayment(from)"
        ></button>
        @if (isPaid && lead().CANSHOWRECEIPT === 'YES' && !user.ISDNO()) {
          <button type="button" class="link" (click)="records.generateReceipt(lead().SITE_ID, kind)">
            Generate Receipt
          </button>
        }
      </div>
    }
  `,
            styles: `
    .leg {
      display: grid;
      align-content: start;
    }

    .link {
      justify-self: start;
      margin-inline: var(--space-4);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PaymentLegsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PaymentLegsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        readOnly = input.required();
        navigation = inject(Navigation);
        records = inject(PaymentRecords);
        user = inject(UserService);
        payments = new Lookup();
        payers = ['customer', 'dealer'];
        legs = SEVENTY_PERCENT_LEGS;
        paymentOf = paymentOf;
        constructor() {
            effect(() => {
                const { SITE_ID } = this.lead();
                untracked(() => void this.payments.load(() => this.records.getPaymentInfo(SITE_ID, '70%')));
            });
        }
        async moveToPayment(from) {
            await this.navigation.push('SeventyPercentPaymentPage', sharePaymentParamsOf(this.lead(), from));
        }
    };
    return PaymentLegsComponent = _classThis;
})();
export { PaymentLegsComponent };
