import { Component, input } from '@angular/core';
import { LeadValuesComponent } from '@components/dispatch/lead-values.component';
import { dispatchValues } from '@components/dispatch/view-values';

/** How a lead's order was invoiced, sent and delivered. */
@Component({
  selector: 'page-dispatch-details-view',
  imports: [LeadValuesComponent],
  template: `
    <app-lead-values
      heading="Dispatch Details"
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [pick]="values"
    />
  `,
})
export class DispatchDetailsViewPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  protected readonly values = dispatchValues;
}
