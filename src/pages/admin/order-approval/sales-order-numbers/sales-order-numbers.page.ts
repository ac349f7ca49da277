import { Component, input } from '@angular/core';
import { OrderNumbersComponent } from '@components/admin/order-approval/order-numbers.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

@Component({
  selector: 'page-sales-order-numbers',
  imports: [OrderNumbersComponent],
  template: '<app-order-numbers heading="Sales Order Number" member="SO_NUMBER" [site]="param1()" />',
})
export class SalesOrderNumbersPage {
  readonly param1 = input.required<SiteRecord>();
}
