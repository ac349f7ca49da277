import { Component, input } from '@angular/core';
import { LeadValuesComponent } from '@components/dispatch/lead-values.component';
import { orderValues } from '@components/dispatch/view-values';

/** The numbers, ready dates and value of a lead's order. */
@Component({
  selector: 'page-order-details-view',
  imports: [LeadValuesComponent],
  template: `
    <app-lead-values
      heading="Order Details"
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [pick]="values"
    />
  `,
})
export class OrderDetailsViewPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  protected readonly values = orderValues;
}
