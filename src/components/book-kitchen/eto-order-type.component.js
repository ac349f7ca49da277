import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { submitter } from '@services/feedback/submitter';
import { Leads } from '@services/records/leads/leads';
import { ChoiceComponent } from '../ui/form/choice.component';
import { IconComponent } from '../ui/icon/icon.component';
/** How an order is engineered. The choice has a request of its own: no update of the lead carries it. */
let EtoOrderTypeComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-eto-order-type',
            imports: [ChoiceComponent, IconComponent],
            host: { class: 'card', role: 'region', 'aria-label': 'ETO Order Type' },
            template: `
    <div class="heading-row">
      <h2 [class.required]="required()">ETO Order Type</h2>
      @if (selectedEtoOrderType()) {
        @if (selectedEtoOrderType() === stored()) {
          <span class="badge"><app-icon name="done" />Saved</span>
        } @else {
          <span class="badge counter">Not saved</span>
        }
      }
    </div>
    <app-choice
      aria-label="ETO order types"
      [options]="etoOrderTyeOptions()"
      [disabled]="disabled()"
      [(value)]="selectedEtoOrderType"
    />
    @if (!disabled()) {
      <div class="button-row">
        <button
          type="button"
          class="button"
          [disabled]="needsChoice() && !selectedEtoOrderType()"
          (click)="submitEtoOrderType()"
        >
          {{ submitLabel() }}
        </button>
      </div>
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var EtoOrderTypeComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            EtoOrderTypeComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        firstLabel = input('ETO ORDER FROM 2020');
        submitLabel = input('Update ETO Order Type');
        /** Whether the button waits for a choice. */
        needsChoice = input(true);
        required = input(false);
        disabled = input(false);
        leads = inject(Leads);
        submit = submitter();
        stored = computed(() => this.lead().ETO_ORDER_TYPE ?? '');
        selectedEtoOrderType = linkedSignal(this.stored);
        etoOrderTyeOptions = computed(() => [
            { label: this.firstLabel(), value: 'ETO_ORDER_FROM_2020' },
            { label: 'ETO ORDER AS PER DRAWING', value: 'ETO_ORDER_AS_PER_DRAWING' },
            'N/A',
        ]);
        submitEtoOrderType() {
            const ETO_ORDER_TYPE = this.selectedEtoOrderType();
            void this.submit({
                loaderText: 'Updating ETO Order type...',
                send: () => this.leads.updateDetails(this.lead(), 'UPDATE_ETO_ORDER_TYPE', () => ({ ETO_ORDER_TYPE })),
                failureText: 'Failed to update ETO order type.Please try again later.',
                toast: 'ETO order type Updated Successfully.',
            });
        }
    };
    return EtoOrderTypeComponent = _classThis;
})();
export { EtoOrderTypeComponent };
