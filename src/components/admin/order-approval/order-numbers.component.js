import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { textOf } from '@services/values/held';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
/** A whole screen: an order's numbers of one kind, one to a row. */
let OrderNumbersComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-order-numbers',
            imports: [EmptyStateComponent, IonContent, PageHeaderComponent],
            styles: ':host { display: contents; }',
            template: `
    <app-page-header [heading]="heading()" [subheading]="textOf(site().CUSTOMER_NAME)" />
    <ion-content>
      <div class="page">
        @for (number of OrderNos(); track $index) {
          <article class="card">
            <p>
              {{ heading() }}: <b>{{ number }}</b>
            </p>
          </article>
        } @empty {
          <app-empty-state text="No Data to show" />
        }
      </div>
    </ion-content>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderNumbersComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderNumbersComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        site = input.required();
        /** The site's member that holds the numbers, joined by "|". */
        member = input.required();
        textOf = textOf;
        OrderNos = computed(() => {
            const numbers = textOf(this.site()[this.member()]);
            return numbers ? numbers.split('|') : [];
        });
    };
    return OrderNumbersComponent = _classThis;
})();
export { OrderNumbersComponent };
