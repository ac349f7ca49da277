import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { instructionValues } from '@components/dispatch/view-values';
import { FormPageComponent } from '@components/ui/form/form-page.component';
/** Either of a lead's two dispatch instructions, as its opener has read it. */
let DispatchInstructionViewPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dispatch-instruction-view',
            imports: [FormPageComponent, ValueListComponent],
            template: `
    <app-form-page class="short" heading="Dispatch Instruction">
      @if (!DI_data()?.ADDRESS) {
        <p class="notice">No dispatch instruction has been given yet.</p>
      }
      @if (DI_data()) {
        <app-value-list [values]="values()" />
      }
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchInstructionViewPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchInstructionViewPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        DI_data = input();
        values = computed(() => instructionValues(this.DI_data()));
    };
    return DispatchInstructionViewPage = _classThis;
})();
export { DispatchInstructionViewPage };
