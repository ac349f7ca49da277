import { __esDecorate, __runInitializers } from "tslib";
import { Component, model } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { PaymentFieldsComponent } from '@components/admin/book-kitchen/payment-fields.component';
import { AmountDirective } from '@components/ui/form/amount.directive';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NO_PAYMENT, PAYMENT_OPTIONS } from './entries';
/** Where a designer enters the 30% payment. */
let PaymentEntryComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-payment-entry',
            imports: [AmountDirective, ChoiceComponent, FieldComponent, FormField, PaymentFieldsComponent],
            host: { class: 'card' },
            template: `
    <h2 class="required">Payment Details (30%)</h2>
    <app-choice
      aria-label="Payment Type"
      [options]="options"
      [value]="payment().paymentType"
      (valueChange)="paymentOptionChoosen($event)"
    />
    @switch (payment().paymentType) {
      @case ('Customer To Zivav') {
        <app-payment-fields [(entries)]="form.paid().value" />
      }
      @case ('Debit From Dealer') {
        <div class="fields">
          <app-field label="Amount Debit from Dealer" [mandatory]="true">
            <input appAmount placeholder="Enter Amount" [formField]="form.debitamount" />
          </app-field>
        </div>
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PaymentEntryComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PaymentEntryComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        payment = model.required();
        form = form(this.payment);
        options = PAYMENT_OPTIONS;
        paymentOptionChoosen(option) {
            const paymentType = option;
            this.payment.update(({ debitamount }) => ({ ...NO_PAYMENT, paymentType, debitamount }));
        }
    };
    return PaymentEntryComponent = _classThis;
})();
export { PaymentEntryComponent };
