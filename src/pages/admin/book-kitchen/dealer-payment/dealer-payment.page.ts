import { Component, input } from '@angular/core';
import {
  type PaymentLeg,
  PaymentLegFormComponent,
} from '@components/admin/book-kitchen/payment-leg-form.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

@Component({
  selector: 'page-dealer-payment',
  imports: [PaymentLegFormComponent],
  template: `<app-payment-leg-form [site]="param1()" [leg]="leg" />`,
})
export class DealerPaymentPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly leg: PaymentLeg = { heading: 'Dealer To Zivav', type: 'Dealer to Zivav' };
}
