import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { type FoldedMiscOrder, summaryOf } from '@services/admin/misc-orders/misc-order-query';
import { SiteMiscOrders } from '@services/admin/misc-orders/site-misc-orders';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';

@Component({
  selector: 'page-miscordersofsite',
  imports: [
    EmptyStateComponent,
    LoadFailedComponent,
    PageHeaderComponent,
    RefreshableComponent,
    StepRowComponent,
  ],
  template: `
    <app-page-header heading="Past Miscellaneous Orders" [subheading]="param1().CUSTOMER_NAME" />
    <app-refreshable (refresh)="getNow()">
      <div class="page">
        @if (orders.state() === 'failed') {
          <app-load-failed text="The orders could not be loaded." (retry)="getNow()" />
        } @else if (orders.value()?.length === 0) {
          <app-empty-state text="No Past Miscellaneous Orders" />
        }
        <div class="card-grid">
          @for (order of orders.value(); track $index) {
            <button
              [appStepRow]="'ID: ' + order.MISC_ORDER_ID"
              [note]="summaryOf(order)"
              (click)="viewOrder(order)"
            ></button>
          }
        </div>
      </div>
    </app-refreshable>
  `,
})
export class MiscOrdersOfSitePage {
  readonly param1 = input.required<SiteRecord>();

  private readonly miscOrders = inject(SiteMiscOrders);
  private readonly navigation = inject(Navigation);

  protected readonly summaryOf = summaryOf;
  protected readonly orders = new Lookup<FoldedMiscOrder[]>();

  constructor() {
    onScreenEnter(() => this.getNow());
    followWrites(this.param1, () => this.getNow());
  }

  protected getNow(): void {
    void this.orders.load(() => this.miscOrders.getMiscorders(this.param1().SITE_ID));
  }

  protected viewOrder(param1: FoldedMiscOrder): void {
    void this.navigation.push('EditMiscorderingdetailPage', { param1 });
  }
}
