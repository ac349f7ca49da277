import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { PaymentDetails } from '@services/admin/book-kitchen/payment-details';
import { paymentRecord, } from '@services/admin/book-kitchen/payment-details-record';
import { amountCheck, NO_PAYMENT_ENTRIES, paymentChecks, paymentMembers, } from '@services/admin/book-kitchen/payment-entries';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { lateFilingTeller, onSiteStored } from '@services/admin/sites/site-changes';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { PAYMENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { FormPageComponent } from '../../ui/form/form-page.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { PaymentFieldsComponent } from './payment-fields.component';
/** A whole screen that records one leg of a site's 70% payment, once, and from then on shows it. */
let PaymentLegFormComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-payment-leg-form',
            imports: [FormPageComponent, LoadFailedComponent, PaymentFieldsComponent],
            template: `
    <app-form-page
      class="short"
      heading="Payment Collection"
      [subheading]="textOf(site().CUSTOMER_NAME)"
      (submitted)="submitForm()"
    >
      @if (records.state() === 'failed') {
        <app-load-failed
          text="A payment that is already recorded could not be loaded."
          [inline]="true"
          (retry)="getPaymentDetails()"
        />
      }
      <section class="card">
        <h2>{{ leg().heading }}</h2>
        <app-payment-fields storedDatePattern="yyyy-MMM-dd" [stored]="stored()" [(entries)]="entries" />
      </section>
      <button actions class="button primary" [disabled]="!!stored()">Submit</button>
    </app-form-page>
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PaymentLegFormComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PaymentLegFormComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        leg = input.required();
        payments = inject(PaymentDetails);
        user = inject(AdminUser);
        submit = olderSubmitter();
        close = screenCloser();
        tellIfLate = lateFilingTeller();
        textOf = textOf;
        records = new Lookup();
        stored = computed(() => this.records.value()?.[0]);
        entries = signal(NO_PAYMENT_ENTRIES);
        constructor() {
            onScreenEnter(() => this.getPaymentDetails());
            // The payment of a form that was left before its reply may be this very leg.
            onSiteStored(({ SITE_ID }) => SITE_ID === this.site().SITE_ID && this.getPaymentDetails());
        }
        getPaymentDetails() {
            const filter = { PAYMENT_VALUE: '70%', TYPE_OF_PAYMENT: this.leg().type };
            return this.records.load(() => this.payments.find(this.site(), filter));
        }
        async submitForm() {
            if (this.submit.resume())
                return;
            // The service would store a second record of the leg, so it must be known that there is none.
            const known = this.records.value() ?? (await this.getPaymentDetails());
            if (known?.length !== 0)
                return;
            const { type, required } = this.leg();
            const members = { ...PAYMENT_KINDS[type], TYPE_OF_PAYMENT: type, ...paymentMembers(this.entries()) };
            await this.submit({
                checks: [...paymentChecks(this.entries(), required), amountCheck(this.entries())],
                send: async () => {
                    await this.payments.store(paymentRecord(this.site(), this.user.stored(), members));
                    this.tellIfLate(this.site().SITE_ID);
                },
                // The failure has been told. If only the reply was lost, the payment is stored all the same.
                failed: () => this.records.forget(),
                success: 'Payment Details Captured successfully',
                successButton: 'Ok',
                done: this.close,
            });
        }
    };
    return PaymentLegFormComponent = _classThis;
})();
export { PaymentLegFormComponent };
