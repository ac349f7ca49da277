import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { disabled, form, FormField, hidden, required } from '@angular/forms/signals';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { AmountDirective } from '@components/ui/form/amount.directive';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { amount } from '@components/ui/form/rules';
import { IconComponent } from '@components/ui/icon/icon.component';
import { submitter } from '@services/feedback/submitter';
import { PAYMENT_CAPTURED, PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { UserService } from '@services/session/user.service';
import { amountText } from '@services/values/amounts';
import { backEndDate, today } from '@services/values/dates';
import { subDays } from 'date-fns';
/** One leg of the 70% payment in short: the customer's has a day and an amount, the dealer's only a day. */
let PaymentLegComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-payment-leg',
            imports: [
                ByButtonOnlyDirective,
                AmountDirective,
                DateFieldComponent,
                FieldComponent,
                FormField,
                IconComponent,
            ],
            templateUrl: './payment-leg.component.html',
            host: { class: 'card', role: 'region', '[attr.aria-label]': 'kind()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PaymentLegComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PaymentLegComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        kind = input.required();
        paid = input();
        /** The lookup has answered, so a leg that isn't `paid` is open. */
        isKnown = input.required();
        readOnly = input.required();
        submit = submitter();
        isCustomers = computed(() => this.kind() === 'Customer to Dealer');
        records = inject(PaymentRecords);
        user = inject(UserService);
        today = today();
        earliest = computed(() => backEndDate(subDays(new Date(), this.isCustomers() ? 6 : 1)));
        entry = linkedSignal(() => {
            const paid = this.paid();
            return {
                paymentDate: paid ? backEndDate(paid.CHEQUE_DATE) : this.today,
                amount: amountText(paid?.AMOUNT),
            };
        });
        form = form(this.entry, (path) => {
            disabled(path, { when: () => !!this.paid() || !this.isKnown() || this.readOnly() });
            hidden(path.amount, { when: () => !this.isCustomers() });
            required(path.paymentDate, { message: 'Please Select Payment Date.' });
            required(path.amount, { message: 'Please Enter Amount.' });
            amount(path.amount);
        });
        submitPayment() {
            const lead = this.lead();
            const { paymentDate, amount } = this.entry();
            const fields = {
                ...(this.isCustomers() ? { AMOUNT: Number(amount), BANK_NAME: 'N/A' } : { AMOUNT: '0' }),
                DEALER_NAME: this.user.dealerName(lead.AGENT_CODE),
            };
            void this.submit({
                form: this.form,
                send: () => this.records.createPayment(lead, this.kind(), paymentDate, fields, lead),
                toast: PAYMENT_CAPTURED,
            });
        }
    };
    return PaymentLegComponent = _classThis;
})();
export { PaymentLegComponent };
