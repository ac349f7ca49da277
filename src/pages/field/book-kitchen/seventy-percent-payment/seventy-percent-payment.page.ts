import { Component, computed, input } from '@angular/core';
import { paidSiteOf, SharePaymentComponent } from '@components/book-kitchen/share-payment.component';
import { SEVENTY_PERCENT_LEGS } from '@services/records/book-kitchen/payment-details';
import type { PaidSite } from '@services/records/book-kitchen/payment-records';

/** One leg of the 70% payment, recorded while the kitchen is booked. */
@Component({
  selector: 'page-seventy-percent-payment',
  imports: [SharePaymentComponent],
  template: '<app-share-payment heading="Payment Collections" [site]="site()" [kind]="legs[from()]" />',
})
export class SeventyPercentPaymentPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input<string>();
  readonly from = input.required<'customer' | 'dealer'>();
  readonly customerName = input('');
  readonly soNumber = input<string>();
  readonly crmNumber = input('');
  readonly agentCode = input.required<string>();

  protected readonly legs = SEVENTY_PERCENT_LEGS;
  protected readonly site = computed((): PaidSite => paidSiteOf(this));
}
