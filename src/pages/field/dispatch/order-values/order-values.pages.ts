/** What a screen shows of a lead's order. The two screens below differ only in the values that they pick. */
import { Component, inject, input, type OnInit } from '@angular/core';
import { dispatchValues, orderValues } from '@components/dispatch/view-values';
import { LoadedLead } from '@components/leads/loaded-lead';
import { type NamedValue, ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { Loader } from '@services/feedback/loader';
import type { LeadInfo } from '@services/records/leads/lead';

interface OrderView {
  heading: string;
  pick: (lead: LeadInfo) => NamedValue[];
}

@Component({
  selector: 'app-order-values',
  imports: [FormPageComponent, ValueListComponent],
  template: `
    @let lead = leadInfo.lead();
    <app-form-page class="short" [heading]="view().heading" [subheading]="lead?.SQ_NAME" [needs]="leadInfo">
      @if (lead) {
        <app-value-list [values]="view().pick(lead)" />
      }
    </app-form-page>
  `,
  styles: ':host { display: contents; }',
})
class OrderValuesComponent implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly view = input.required<OrderView>();

  private readonly loader = inject(Loader);

  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);

  ngOnInit(): void {
    void this.loader.during(this.leadInfo.load());
  }
}

/** The numbers, ready dates and value of the order. */
@Component({
  selector: 'page-order-details-view',
  imports: [OrderValuesComponent],
  template: '<app-order-values [leadId]="leadId()" [dealerCode]="dealerCode()" [view]="view" />',
})
export class OrderDetailsViewPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  protected readonly view: OrderView = { heading: 'Order Details', pick: orderValues };
}

/** How the order was invoiced, sent and delivered. */
@Component({
  selector: 'page-dispatch-details-view',
  imports: [OrderValuesComponent],
  template: '<app-order-values [leadId]="leadId()" [dealerCode]="dealerCode()" [view]="view" />',
})
export class DispatchDetailsViewPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  protected readonly view: OrderView = { heading: 'Dispatch Details', pick: dispatchValues };
}
