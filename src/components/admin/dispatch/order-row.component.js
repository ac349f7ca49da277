import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { Navigation } from '@services/navigation/navigation';
import { shownDay } from '@services/values/dates';
import { isAbsent } from '@services/values/held';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';
/** The "To Do" row that leads to the order. That is complete with both of its numbers and both ready dates. */
let OrderRowComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-order-row',
            imports: [StepRowComponent],
            template: `
    <button appStepRow="Order Detail" [done]="isComplete()" (click)="openOrder()">
      @if (expectedReadyDate(); as day) {
        <span class="muted"
          >Expected Ready Date: <time>{{ day }}</time></span
        >
      }
    </button>
  `,
            styles: `
    :host {
      display: grid;
    }

    time {
      white-space: nowrap;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderRowComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderRowComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        navigation = inject(Navigation);
        expectedReadyDate = computed(() => shownDay(this.site().EXPECTED_READY_DATE));
        isComplete = computed(() => {
            const { SO_NUMBER, PO_NUMBER, ACTUAL_READY_DATE } = this.site();
            return ![SO_NUMBER, PO_NUMBER, ACTUAL_READY_DATE, this.expectedReadyDate()].some(isAbsent);
        });
        openOrder() {
            void this.navigation.push('OrderdetailPage', { param1: this.site() });
        }
    };
    return OrderRowComponent = _classThis;
})();
export { OrderRowComponent };
