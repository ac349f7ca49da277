import { Component, computed, input } from '@angular/core';
import { type NamedValue, ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { detailReopener } from '@services/admin/sites/detail-of-stage';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onBack } from '@services/navigation/back-button';
import { dayText } from '@services/values/dates';
import { textOf } from '@services/values/held';

const factsOf = (site: SiteRecord): NamedValue[] => [
  ['Invoice date', dayText(site.INVOICE_DATE, 'name')],
  ['Invoice number', textOf(site.INVOICE_NUMBER)],
  ['Dispatch date', dayText(site.DISPATCH_DATE_FORMATED, 'name')],
  ['Docket number', textOf(site.DOCKET_NUMBER)],
  ['Courier name', textOf(site.COURIER_NAME)],
];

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

  protected readonly facts = computed(() => factsOf(this.param1()));

  constructor() {
    const reopen = detailReopener(this.param1);
    onBack(() => reopen('ManufacturedetailPage'));
  }
}
