import { Component, input } from '@angular/core';
import { OrderNumbersComponent } from '@components/admin/order-approval/order-numbers.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

@Component({
  selector: 'page-purchase-order-numbers',
  imports: [OrderNumbersComponent],
  template: '<app-order-numbers heading="Purchase Order Number" member="PO_NUMBER" [site]="param1()" />',
})
export class PurchaseOrderNumbersPage {
  readonly param1 = input.required<SiteRecord>();
}
