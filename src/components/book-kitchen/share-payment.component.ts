import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { screenCloser } from '@services/navigation/screen-hooks';
import { PAYMENT_KINDS, payerOf, type PaymentKind } from '@services/records/book-kitchen/payment-details';
import {
  type PaidSite,
  PAYMENT_CAPTURED,
  PaymentRecords,
} from '@services/records/book-kitchen/payment-records';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { backEndDate } from '@services/values/dates';
import { submitter } from '@services/writes/submitter';
import { LoadedLead } from '../leads/loaded-lead';
import { PaymentFieldsComponent } from '../payments/payment-fields.component';
import { type PaymentAsks, PaymentForm, shareOf } from '../payments/payment-form';
import { FormPageComponent } from '../ui/form/form-page.component';
import { NeedsDirective } from '../ui/form/needs.directive';
import { IconComponent } from '../ui/icon/icon.component';

const FORMS: Record<PaymentKind, { asks: PaymentAsks; referenceLabel?: string; amountLabel?: string }> = {
  'Customer to Dealer': { asks: { utrNo: 'optional', bankName: 'optional' } },
  'Dealer to Zivav': { asks: { panNo: 'optional' } },
  'Debit From Dealer': {
    asks: { utrNo: 'absent', bankName: 'absent', paymentDate: 'absent' },
    amountLabel: 'Amount Debit From Dealer',
  },
  'Customer To Zivav': { asks: {}, referenceLabel: 'Enter UTR/Cheque No./Cash' },
};

/** The screen of one 70% or 30% payment: a form until the payment is stored, and read-only from then on. */
@Component({
  selector: 'app-share-payment',
  imports: [FormPageComponent, IconComponent, NeedsDirective, PaymentFieldsComponent],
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
          <h2>{{ shownKind() }}</h2>
          @if (existPayment.shown()) {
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
      @if (!user.ISDNO() && !entry.chargeForm().disabled()) {
        <button actions type="submit" class="button primary" appNeeds [entries]="entry.chargeForm">
          Submit
        </button>
      }
    </app-form-page>
  `,
  styles: ':host { display: contents; }',
})
export class SharePaymentComponent implements OnInit {
  readonly heading = input.required<string>();
  readonly site = input.required<PaidSite>();
  readonly kind = input.required<PaymentKind>();

  private readonly records = inject(PaymentRecords);
  private readonly loader = inject(Loader);
  private readonly back = screenCloser();
  private readonly submit = submitter();

  protected readonly user = inject(UserService);
  protected readonly existPayment = new Lookup<boolean>();
  /** A site has only one 30% payment. Where the other kind of it is stored, this screen shows that kind. */
  private readonly storedKind = signal<PaymentKind | undefined>(undefined);
  protected readonly shownKind = computed(() => this.storedKind() ?? this.kind());
  protected readonly layout = computed(() => FORMS[this.shownKind()]);
  private readonly lead = new LoadedLead(
    computed(() => this.site().SITE_ID),
    computed(() => this.site().AGENT_CODE),
    () => this.existPayment.retry(),
  );
  protected readonly entry = new PaymentForm({
    asks: () => this.layout().asks,
    // The form opens only once it is known that there is no payment yet.
    disabled: () => this.existPayment.shown() !== false,
  });

  ngOnInit(): void {
    const read = async () => (await Promise.all([this.getPaymentInfo(), this.lead.load()]))[0];
    void this.existPayment.load(() => this.loader.during(read()));
  }

  protected submitPayment(): void {
    const payment = this.entry.prepare();
    void this.submit({
      form: this.entry.chargeForm,
      send: () =>
        this.records.createPayment(
          this.site(),
          this.kind(),
          payment.paymentDate,
          shareOf(payment),
          this.lead.lead(),
        ),
      success: PAYMENT_CAPTURED,
      done: this.back,
    });
  }

  private async getPaymentInfo(): Promise<boolean> {
    const kind = this.kind();
    const [row] = await this.records.paymentsLike(this.site().SITE_ID, kind);
    if (!row) return false;
    // A site's only 30% payment is the customer's, unless it was debited from the dealer.
    if (PAYMENT_KINDS[kind].PAYMENT_VALUE === '30%')
      this.storedKind.set(payerOf(row) === 'dealer' ? 'Debit From Dealer' : 'Customer To Zivav');
    this.entry.chargeForm().value.set({
      utrNo: String(row.UTR_NUMBER ?? ''),
      bankName: row.BANK_NAME ?? '',
      paymentDate: backEndDate(row.CHEQUE_DATE),
      amount: String(row.AMOUNT ?? ''),
      panNo: row.PAN_NUMBER ?? '',
    });
    return true;
  }
}

/** The lead that a payment belongs to, put together from the parameters of the payment's screen. */
export function paidSiteOf(
  page: Record<'leadId' | 'agentCode' | 'customerName' | 'crmNumber', () => string> & {
    soNumber: () => string | undefined;
  },
): PaidSite {
  return {
    SITE_ID: page.leadId(),
    AGENT_CODE: page.agentCode(),
    CUSTOMER_NAME: page.customerName(),
    SO_NUMBER: page.soNumber(),
    CRM_LEAD_NUMBER: page.crmNumber(),
  };
}
