import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { Navigation } from '@services/navigation/navigation';
import { leadParamsOf } from '@services/records/leads/lead';
import { StepRowComponent } from '../leads/detail-frame/step-row.component';
import { DayPipe } from '../ui/values/value-pipes';
/** When the factory expects to be ready, and whether it has told all about the order. It leads to the details. */
let OrderBlockComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-order-block',
            imports: [DayPipe, StepRowComponent],
            template: `
    <button
      appStepRow="Order Details"
      [required]="required()"
      [done]="showOrderLabel()"
      [status]="showOrderLabel() ? 'Available' : 'Awaited'"
      (click)="moveToOrderDetails()"
    >
      @if (lead().EXPECTED_READY_DATE; as day) {
        <span class="muted"
          >Expected Ready Date : <span class="day">{{ day | day }}</span></span
        >
      }
    </button>
  `,
            styles: `
    :host {
      display: grid;
    }

    .day {
      display: inline-block;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderBlockComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderBlockComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        required = input(false);
        navigation = inject(Navigation);
        showOrderLabel = computed(() => {
            const { SO_NUMBER, PO_NUMBER, ACTUAL_READY_DATE, EXPECTED_READY_DATE } = this.lead();
            return [SO_NUMBER, PO_NUMBER, ACTUAL_READY_DATE, EXPECTED_READY_DATE].every(Boolean);
        });
        moveToOrderDetails() {
            void this.navigation.push('OrderDetailsViewPage', leadParamsOf(this.lead()));
        }
    };
    return OrderBlockComponent = _classThis;
})();
export { OrderBlockComponent };
