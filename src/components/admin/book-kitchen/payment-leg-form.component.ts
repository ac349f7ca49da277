import { Component, computed, inject, input, signal } from '@angular/core';
import { type AdminPayment, paymentRecord } from '@services/admin/book-kitchen/admin-payment';
import { PaymentDetails, type PaymentLook } from '@services/admin/book-kitchen/payment-details';
import {
  amountCheck,
  NO_PAYMENT_ENTRIES,
  paymentChecks,
  type PaymentEntries,
  paymentMembers,
} from '@services/admin/book-kitchen/payment-entries';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { zeroQuestion } from '@services/admin/zero-question';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { payment, PAYMENT_KINDS, type PaymentKind } from '@services/records/book-kitchen/payment-details';
import { Lookup } from '@services/requests/lookup';
import { holds } from '@services/requests/reader';
import { AdminUser } from '@services/session/admin-user';
import { amountOf } from '@services/values/amounts';
import { hasSameContent } from '@services/values/merge';
import { FormPageComponent } from '../../ui/form/form-page.component';
import { NeedsDirective } from '../../ui/form/needs.directive';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { PaymentFieldsComponent } from './payment-fields.component';

export interface PaymentLeg {
  heading: string;
  type: PaymentKind;
  /** The entries that must be filled. Without it, all four must be. */
  required?: (keyof PaymentEntries)[];
}

/** A whole screen that records one leg of a site's 70% payment. After that, it only shows the payment. */
@Component({
  selector: 'app-payment-leg-form',
  imports: [FormPageComponent, LoadFailedComponent, NeedsDirective, PaymentFieldsComponent],
  template: `
    <app-form-page
      class="short"
      heading="Payment Collection"
      [subheading]="site().CUSTOMER_NAME"
      (submitted)="submitForm()"
    >
      <app-load-failed text="A payment that is already recorded could not be loaded." [lookup]="records" />
      <section class="card">
        <h2>{{ leg().heading }}</h2>
        <app-payment-fields
          storedDatePattern="yyyy-MMM-dd"
          [stored]="stored()"
          [required]="leg().required"
          [(entries)]="entries"
        />
      </section>
      <button actions class="button primary" [appNeeds]="stored() ? 'This payment is recorded already.' : {}">
        Submit
      </button>
    </app-form-page>
  `,
  styles: ':host { display: contents; }',
})
export class PaymentLegFormComponent {
  readonly site = input.required<SiteRecord>();
  readonly leg = input.required<PaymentLeg>();

  private readonly payments = inject(PaymentDetails);
  private readonly user = inject(AdminUser);
  private readonly sites = inject(Sites);
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();
  private readonly confirmZero = zeroQuestion();

  protected readonly records = new Lookup<AdminPayment[]>();
  protected readonly stored = computed(() => this.records.shown()?.[0]);
  protected readonly entries = signal(NO_PAYMENT_ENTRIES);

  constructor() {
    askBeforeLeaving(() => !this.stored() && !hasSameContent(this.entries(), NO_PAYMENT_ENTRIES));
    onScreenEnter(() => this.getPaymentDetails());
    followWrites(this.site, () => this.getPaymentDetails());
  }

  protected getPaymentDetails(): Promise<AdminPayment[] | undefined> {
    return this.records.renew(() => this.find());
  }

  protected async submitForm(): Promise<void> {
    if (this.submit.resume()) return;
    const { type, required } = this.leg();
    const entries = paymentMembers(this.entries());
    const members = { ...PAYMENT_KINDS[type], TYPE_OF_PAYMENT: type, ...entries };
    const record = paymentRecord(this.site(), this.user.stored(), members);
    await this.submit({
      checks: [...paymentChecks(this.entries(), required), amountCheck(this.entries())],
      confirm: () => this.confirmZero(amountOf(this.entries().amount)),
      send: () =>
        this.payments.store(
          record,
          undefined,
          this.sites.onlyOne(this.site(), {
            existing: async () => {
              const rows = await this.find({ silent: true, loader: undefined });
              return rows.length ? rows : undefined;
            },
            // A colleague can have stored another payment in the same second, so this looks at all of them.
            isOurs: (rows) => rows.some((row) => holds(payment, row, entries)),
          }),
        ),
      success: 'Payment Details Captured successfully',
      done: this.close,
    });
  }

  private find(look?: PaymentLook): Promise<AdminPayment[]> {
    const filter = { PAYMENT_VALUE: '70%', TYPE_OF_PAYMENT: this.leg().type } as const;
    return this.payments.find(this.site(), filter, look);
  }
}
