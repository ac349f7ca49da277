import { Component, computed, inject, input, signal } from '@angular/core';
import { PaymentDetails } from '@services/admin/book-kitchen/payment-details';
import {
  type PaymentDetailsRecord,
  paymentRecord,
} from '@services/admin/book-kitchen/payment-details-record';
import {
  amountCheck,
  NO_PAYMENT_ENTRIES,
  paymentChecks,
  type PaymentEntries,
  paymentMembers,
} from '@services/admin/book-kitchen/payment-entries';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { lateFilingTeller, onSiteStored } from '@services/admin/sites/site-changes';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { PAYMENT_KINDS, type PaymentKind } from '@services/records/book-kitchen/payment-details';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { NeedsDirective } from '../../ui/form/needs.directive';
import { FormPageComponent } from '../../ui/form/form-page.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { PaymentFieldsComponent } from './payment-fields.component';

export interface PaymentLeg {
  heading: string;
  type: PaymentKind;
  /** All four entries, unless fewer are named. */
  required?: (keyof PaymentEntries)[];
}

/** A whole screen that records one leg of a site's 70% payment, once, and from then on shows it. */
@Component({
  selector: 'app-payment-leg-form',
  imports: [FormPageComponent, LoadFailedComponent, NeedsDirective, PaymentFieldsComponent],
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
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();
  private readonly tellIfLate = lateFilingTeller();

  protected readonly textOf = textOf;
  protected readonly records = new Lookup<PaymentDetailsRecord[]>();
  protected readonly stored = computed(() => this.records.value()?.[0]);
  protected readonly entries = signal(NO_PAYMENT_ENTRIES);

  constructor() {
    onScreenEnter(() => this.getPaymentDetails());
    // The payment of a form that was left before its reply may be this very leg.
    onSiteStored(({ SITE_ID }) => SITE_ID === this.site().SITE_ID && this.getPaymentDetails());
  }

  protected getPaymentDetails(): Promise<PaymentDetailsRecord[] | undefined> {
    const filter = { PAYMENT_VALUE: '70%', TYPE_OF_PAYMENT: this.leg().type } as const;
    return this.records.load(() => this.payments.find(this.site(), filter));
  }

  protected async submitForm(): Promise<void> {
    if (this.submit.resume()) return;
    // The service would store a second record of the leg, so it must be known that there is none.
    const known = this.records.value() ?? (await this.getPaymentDetails());
    if (known?.length !== 0) return;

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
}
