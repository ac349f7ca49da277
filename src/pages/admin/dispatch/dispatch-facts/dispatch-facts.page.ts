import { Component, computed, input } from '@angular/core';
import { type NamedValue, ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { detailReopener } from '@services/admin/sites/detail-of-stage';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onBack } from '@services/navigation/back-button';
import { textOf } from '@services/values/held';

const FACTS = [
  ['Invoice date', 'INVOICE_DATE'],
  ['Invoice number', 'INVOICE_NUMBER'],
  ['Dispatch date', 'DISPATCH_DATE_FORMATED'],
  ['Docket number', 'DOCKET_NUMBER'],
  ['Courier name', 'COURIER_NAME'],
] as const;

/** How a site's order left the factory. */
@Component({
  selector: 'page-dispatch-facts',
  imports: [FormPageComponent, ValueListComponent],
  template: `
    <app-form-page
      class="short"
      heading="Dispatch Details"
      [subheading]="param1().CUSTOMER_NAME ?? undefined"
    >
      <app-value-list [values]="facts()" />
    </app-form-page>
  `,
})
export class DispatchDetailsPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly facts = computed(() =>
    FACTS.map(([label, member]): NamedValue => [label, textOf(this.param1()[member])]),
  );

  constructor() {
    const reopen = detailReopener(this.param1);
    onBack(() => reopen('ManufacturedetailPage'));
  }
}
