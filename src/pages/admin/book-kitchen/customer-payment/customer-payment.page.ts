import { Component, input } from '@angular/core';
import {
  type PaymentLeg,
  PaymentLegFormComponent,
} from '@components/admin/book-kitchen/payment-leg-form.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

@Component({
  selector: 'page-customer-payment',
  imports: [PaymentLegFormComponent],
  template: `<app-payment-leg-form [site]="param1()" [leg]="leg" />`,
})
export class CustomerToDealerPaymentPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly leg: PaymentLeg = {
    heading: 'Customer To Dealer',
    type: 'Customer to Dealer',
    required: ['date', 'amount'],
  };
}
