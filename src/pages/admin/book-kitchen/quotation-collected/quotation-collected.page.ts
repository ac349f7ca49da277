import { Component, input } from '@angular/core';
import {
  type AmountScreen,
  AmountScreenComponent,
} from '@components/admin/book-kitchen/amount-screen.component';
import { quotationStep } from '@services/admin/book-kitchen/booking-steps';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { toPaise } from '@services/values/amounts';

@Component({
  selector: 'page-quotation-collected',
  imports: [AmountScreenComponent],
  template: `<app-amount-screen [site]="param1()" [screen]="screen" />`,
})
export class QuotationCollectedPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly screen: AmountScreen = {
    heading: 'Quotation Amount',
    fields: [
      {
        prompt: 'Enter the Booking amount',
        refusal: 'Booking Amount should not be 0.',
        starts: 'BOOKING_AMOUNT',
      },
      {
        prompt: 'Enter the Installation amount',
        refusal: 'Installation Amount should not be 0.',
        starts: 'INSTALLATION_AMOUNT',
      },
    ],
    step: (BOOKING_AMOUNT, INSTALLATION_AMOUNT) =>
      quotationStep({
        BOOKING_AMOUNT,
        INSTALLATION_AMOUNT,
        TOTAL_SITE_VALUE: toPaise(BOOKING_AMOUNT + INSTALLATION_AMOUNT),
      }),
  };
}
