import { Component, computed, input } from '@angular/core';
import { shipmentFacts } from '@components/admin/dispatch/tracking-layouts';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { detailReopener } from '@services/admin/sites/detail-of-stage';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onBack } from '@services/navigation/back-button';

/** Shows how a site's order has left the factory. */
@Component({
  selector: 'page-dispatch-facts',
  imports: [FormPageComponent, ValueListComponent],
  template: `
    <app-form-page class="short" heading="Dispatch Details" [subheading]="param1().CUSTOMER_NAME">
      <app-value-list [values]="facts()" />
    </app-form-page>
  `,
})
export class DispatchDetailsPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly facts = computed(() => shipmentFacts(this.param1()));

  constructor() {
    const reopen = detailReopener(this.param1);
    onBack(() => reopen('ManufacturedetailPage'));
  }
}
