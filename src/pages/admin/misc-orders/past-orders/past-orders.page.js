import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { MiscOrderCardComponent } from '@components/admin/misc-orders/misc-order-card.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { SiteMiscOrders } from '@services/admin/misc-orders/site-misc-orders';
import { Navigation } from '@services/navigation/navigation';
import { onLateEvent, onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
let MiscOrdersOfSitePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-miscordersofsite',
            imports: [
                EmptyStateComponent,
                LoadFailedComponent,
                MiscOrderCardComponent,
                PageHeaderComponent,
                RefreshableComponent,
            ],
            template: `
    <app-page-header heading="Past Miscellaneous Orders" [subheading]="param1().CUSTOMER_NAME ?? undefined" />
    <app-refreshable (refresh)="getNow()">
      <div class="page">
        @if (orders.state() === 'failed') {
          <app-load-failed text="The orders could not be loaded." (retry)="getNow()" />
        } @else if (orders.value()?.length === 0) {
          <app-empty-state text="No Past Miscellaneous Orders" />
        }
        <div class="card-grid">
          @for (order of orders.value(); track $index) {
            <button [appMiscOrderCard]="order" (click)="viewOrder(order)"></button>
          }
        </div>
      </div>
    </app-refreshable>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscOrdersOfSitePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscOrdersOfSitePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        miscOrders = inject(SiteMiscOrders);
        navigation = inject(Navigation);
        orders = new Lookup();
        constructor() {
            onScreenEnter(() => this.getNow());
            onLateEvent('miscOrderStored', () => this.getNow());
        }
        getNow() {
            void this.orders.load(() => this.miscOrders.getMiscorders(this.param1().SITE_ID));
        }
        viewOrder(param1) {
            void this.navigation.push('EditMiscorderingdetailPage', { param1 });
        }
    };
    return MiscOrdersOfSitePage = _classThis;
})();
export { MiscOrdersOfSitePage };
