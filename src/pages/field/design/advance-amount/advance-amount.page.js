import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { CHARGES } from '@components/payments/charges';
import { PaymentFieldsComponent } from '@components/payments/payment-fields.component';
import { PaymentForm } from '@components/payments/payment-form';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { SitePayments } from '@services/records/payments/site-payments';
import { UserService } from '@services/session/user.service';
/** Records an advance that is paid after it was declared as not collected. */
let AdvanceAmountPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-advance-amount',
            imports: [FormPageComponent, PaymentFieldsComponent],
            template: `
    <app-form-page class="short" heading="Advance Amount Collected From Customer" (submitted)="onSubmit()">
      <section class="card">
        <app-payment-fields [entry]="entry" [amountArray]="user.ISDNO() ? [] : amountArray" />
      </section>
      @if (!user.ISDNO()) {
        <button actions type="submit" class="button primary" [disabled]="entry.chargeForm().invalid()">
          Submit
        </button>
      }
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AdvanceAmountPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AdvanceAmountPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        currentStage = input.required();
        /** Passed like to the site visit's charges screen, which alone needs it. */
        moneyCollected = input();
        payments = inject(SitePayments);
        back = screenCloser();
        submit = submitter();
        user = inject(UserService);
        amountArray = CHARGES.DESIGN.amountArray;
        entry = new PaymentForm();
        onSubmit() {
            const target = {
                leadId: this.leadId(),
                dealerCode: this.dealerCode(),
                currentStage: this.currentStage(),
            };
            const payment = this.entry.prepare();
            void this.submit({
                form: this.entry.chargeForm,
                send: () => this.payments.updateSitePayment(target, payment),
                toast: 'Advance amount has been updated successfully',
                done: this.back,
            });
        }
    };
    return AdvanceAmountPage = _classThis;
})();
export { AdvanceAmountPage };
