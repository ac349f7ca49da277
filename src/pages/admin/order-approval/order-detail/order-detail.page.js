import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { FETCHING_SITE } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Navigation } from '@services/navigation/navigation';
import { Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
/** The summary of a site's order, read once. */
let OrderdetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-orderdetail',
            imports: [DayPipe, FormPageComponent, LoadFailedComponent, StepRowComponent, ValueListComponent],
            template: `
    <app-form-page class="short" heading="Order Details" [subheading]="textOf(param1().CUSTOMER_NAME)">
      @if (order.state() === 'failed') {
        <app-load-failed text="The order could not be loaded." [inline]="true" (retry)="order.retry()" />
      }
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderdetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderdetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        sites = inject(Sites);
        navigation = inject(Navigation);
        textOf = textOf;
        order = new Lookup();
        SalesOrderNo = computed(() => textOf(this.order.value()?.SO_NUMBER));
        PurchaseOrderNo = computed(() => textOf(this.order.value()?.PO_NUMBER).replaceAll(',', ', '));
        ngOnInit() {
            void this.order.load(() => this.sites.reload(this.param1(), FETCHING_SITE));
        }
        open(screen) {
            return this.navigation.push(screen, { param1: this.order.value() ?? this.param1() });
        }
    };
    return OrderdetailPage = _classThis;
})();
export { OrderdetailPage };
