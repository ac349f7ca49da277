import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { PAYMENT_CAPTURED, PaymentRecords, } from '@services/records/book-kitchen/payment-records';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { backEndDate } from '@services/values/dates';
import { FormPageComponent } from '../ui/form/form-page.component';
import { IconComponent } from '../ui/icon/icon.component';
import { LoadedLead } from '../leads/loaded-lead';
import { PaymentFieldsComponent } from '../payments/payment-fields.component';
import { PaymentForm } from '../payments/payment-form';
const FORMS = {
    'Customer to Dealer': { asks: { utrNo: 'optional', bankName: 'optional' } },
    'Dealer to Zivav': { asks: { panNo: 'optional' } },
    'Debit From Dealer': {
        asks: { utrNo: 'absent', bankName: 'absent', paymentDate: 'absent' },
        amountLabel: 'Amount Debit From Dealer',
    },
    'Customer To Zivav': { asks: {}, referenceLabel: 'Enter UTR/Cheque No./Cash' },
};
/** The screen of one 70% or 30% payment: its form until it is stored, and read-only from then on. */
let SharePaymentComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-share-payment',
            imports: [FormPageComponent, IconComponent, PaymentFieldsComponent],
            template: `
    <app-form-page
      class="short"
      [heading]="heading()"
      [subheading]="site().CUSTOMER_NAME"
      [needs]="existPayment"
      (submitted)="submitPayment()"
    >
      <section class="card">
        <div class="heading-row">
          <h2>{{ kind() }}</h2>
          @if (existPayment.value()) {
            <span class="badge"><app-icon name="done" />Payment Collected</span>
          } @else if (user.ISDNO()) {
            <span class="badge counter">Payment Not Collected</span>
          }
        </div>
        <app-payment-fields
          [entry]="entry"
          [referenceLabel]="layout().referenceLabel ?? 'UTR/Cheque No./Cash'"
          [amountLabel]="layout().amountLabel ?? 'Amount'"
        />
        <ng-content />
      </section>
      @if (!user.ISDNO()) {
        <button actions type="submit" class="button primary" [disabled]="!maySubmit()">Submit</button>
      }
    </app-form-page>
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SharePaymentComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SharePaymentComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        site = input.required();
        kind = input.required();
        records = inject(PaymentRecords);
        loader = inject(Loader);
        back = screenCloser();
        submit = submitter();
        user = inject(UserService);
        layout = computed(() => FORMS[this.kind()]);
        existPayment = new Lookup();
        lead = new LoadedLead(computed(() => this.site().SITE_ID), computed(() => this.site().AGENT_CODE), () => this.existPayment.retry());
        entry = new PaymentForm({
            asks: () => this.layout().asks,
            disabled: () => this.existPayment.value() !== false,
        });
        maySubmit = computed(() => !this.entry.chargeForm().disabled() && this.entry.chargeForm().valid());
        ngOnInit() {
            const read = async () => (await Promise.all([this.getPaymentInfo(), this.lead.load()]))[0];
            void this.existPayment.load(() => this.loader.during(read()));
        }
        submitPayment() {
            if (!this.maySubmit())
                return;
            const { utrNo, bankName, paymentDate, amount, panNo } = this.entry.prepare();
            const fields = { AMOUNT: Number(amount), BANK_NAME: bankName, UTR_NUMBER: utrNo, PAN_NUMBER: panNo };
            void this.submit({
                form: this.entry.chargeForm,
                send: () => this.records.createPayment(this.site(), this.kind(), paymentDate, fields, this.lead.lead()),
                success: PAYMENT_CAPTURED,
                done: this.back,
            });
        }
        async getPaymentInfo() {
            const kind = this.kind();
            const [row] = await this.records.paymentsLike(this.site().SITE_ID, kind);
            // The one 30% row counts as the customer's unless it is a debit.
            if (!row || (row.TYPE_OF_PAYMENT === 'Debit From Dealer') !== (kind === 'Debit From Dealer'))
                return false;
            this.entry.chargeForm().value.set({
                utrNo: String(row.UTR_NUMBER ?? ''),
                bankName: row.BANK_NAME ?? '',
                paymentDate: backEndDate(row.CHEQUE_DATE),
                amount: String(row.AMOUNT ?? ''),
                panNo: row.PAN_NUMBER ?? '',
            });
            return true;
        }
    };
    return SharePaymentComponent = _classThis;
})();
export { SharePaymentComponent };
/** The lead, as the parameters of a payment page tell it. */
export function paidSiteOf(page) {
    return {
        SITE_ID: page.leadId(),
        AGENT_CODE: page.agentCode(),
        CUSTOMER_NAME: page.customerName(),
        SO_NUMBER: page.soNumber(),
        CRM_LEAD_NUMBER: page.crmNumber(),
    };
}
