import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { FETCHING_SITE } from '@services/admin/sites/site-looks';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Navigation } from '@services/navigation/navigation';
import { Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';

/** The summary of a site's order, which is read only once. */
@Component({
  selector: 'page-orderdetail',
  imports: [DayPipe, FormPageComponent, LoadFailedComponent, StepRowComponent, ValueListComponent],
  template: `
    <app-form-page class="short" heading="Order Details" [subheading]="param1().CUSTOMER_NAME">
      <app-load-failed text="The order could not be loaded." [lookup]="order" />
      <div class="side-by-side">
        <button
          appStepRow="Sales order number"
          [note]="SalesOrderNo()"
          (click)="open('SalesOrderNumbersPage')"
        ></button>
        <button
          appStepRow="Purchase order number"
          [note]="PurchaseOrderNo()"
          (click)="open('PurchaseOrderNumbersPage')"
        ></button>
      </div>
      @if (order.value(); as site) {
        <app-value-list
          [values]="[
            ['Actual ready date', site.ACTUAL_READY_DATE | day: 'name'],
            ['Expected ready date', site.EXPECTED_READY_DATE | day: 'name'],
          ]"
        />
      }
    </app-form-page>
  `,
})
export class OrderdetailPage implements OnInit {
  readonly param1 = input.required<SiteRecord>();

  private readonly sites = inject(Sites);
  private readonly navigation = inject(Navigation);

  protected readonly order = new Lookup<SiteRecord | undefined>();
  protected readonly SalesOrderNo = computed(() => textOf(this.order.value()?.SO_NUMBER));
  protected readonly PurchaseOrderNo = computed(() =>
    textOf(this.order.value()?.PO_NUMBER).replaceAll(',', ', '),
  );

  ngOnInit(): void {
    void this.order.load(() => this.sites.reload(this.param1(), FETCHING_SITE));
  }

  protected open(screen: 'SalesOrderNumbersPage' | 'PurchaseOrderNumbersPage'): Promise<void> {
    return this.navigation.push(screen, { param1: this.order.value() ?? this.param1() });
  }
}
