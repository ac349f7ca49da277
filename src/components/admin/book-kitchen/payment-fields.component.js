import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, model } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { NO_PAYMENT_ENTRIES } from '@services/admin/book-kitchen/payment-entries';
import { firstDayOfYear, today, writeDate } from '@services/values/dates';
import { rupees } from '@services/values/amounts';
import { AmountDirective } from '../../ui/form/amount.directive';
import { DateFieldComponent } from '../../ui/form/date-field.component';
import { FieldComponent } from '../../ui/form/field.component';
import { amount } from '../../ui/form/rules';
const YEARS_BACK = 3;
/**
 * A payment's reference, bank, date and amount: for entry, or read-only while a payment is `stored`.
 * `paymentChecks` and `paymentMembers` take the entries from here.
 *
 *     <app-payment-fields [(entries)]="entries" [stored]="record()" />
 */
let PaymentFieldsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-payment-fields',
            imports: [AmountDirective, DateFieldComponent, FieldComponent, FormField],
            template: `
    @if (storedValues(); as values) {
      <dl class="facts">
        @for (row of values; track row.label) {
          <div>
            <dt>{{ row.label }}</dt>
            <dd>{{ row.value || '–' }}</dd>
          </div>
        }
      </dl>
    } @else {
      <div class="fields">
        <app-field label="UTR/Cheque No./Cash" [mandatory]="true">
          <input placeholder="Enter UTR/Cheque No./Cash" autocomplete="off" [formField]="form.chequeNo" />
        </app-field>
        <app-field label="Bank Name" [mandatory]="true">
          <input placeholder="Enter Bank Name" [formField]="form.bankName" />
        </app-field>
        <app-field label="Payment Date" [mandatory]="true">
          <app-date-field
            format="slashes"
            placeholder="DD/MMM/YYYY"
            [earliest]="minDate"
            [latest]="currentDate"
            [formField]="form.date"
          />
        </app-field>
        <app-field label="Amount" [mandatory]="true">
          <input appAmount placeholder="Enter Amount" [formField]="form.amount" />
        </app-field>
      </div>
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PaymentFieldsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PaymentFieldsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        entries = model(NO_PAYMENT_ENTRIES);
        stored = input();
        /** How a stored payment's day is written. */
        storedDatePattern = input('dd-MMM-yyyy');
        form = form(this.entries, (path) => amount(path.amount));
        currentDate = today();
        minDate = firstDayOfYear(-YEARS_BACK);
        storedValues = computed(() => {
            const payment = this.stored();
            return (payment && [
                { label: 'UTR/Cheque No./Cash', value: payment.UTR_NUMBER },
                { label: 'Bank Name', value: payment.BANK_NAME },
                { label: 'Payment Date', value: writeDate(payment.CHEQUE_DATE, this.storedDatePattern()) },
                { label: 'Amount', value: rupees(payment.AMOUNT) },
            ]);
        });
    };
    return PaymentFieldsComponent = _classThis;
})();
export { PaymentFieldsComponent };
