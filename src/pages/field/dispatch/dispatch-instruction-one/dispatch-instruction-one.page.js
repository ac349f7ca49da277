import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { InstructionFormComponent, } from '@components/dispatch/instruction-form.component';
import { Dispatches } from '@services/records/dispatch/dispatches';
/** The instruction that is a record of its own. It notifies nobody, and nothing waits for it. */
let DispatchInstructionOnePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dispatch-instruction-one',
            imports: [InstructionFormComponent],
            template: '<app-instruction-form [leadId]="leadId()" [dealerCode]="dealerCode()" [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchInstructionOnePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchInstructionOnePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        dispatches = inject(Dispatches);
        settings = {
            heading: 'Dispatch Instruction 1',
            confirm: 'Are you sure to submit the dispatch instruction one details? Once the form is submitted, it cannot be changed later.',
            success: 'Dispatch Instruction One Data Captured Successfully.',
            send: (lead, instruction) => this.dispatches.addInstructionOne(lead, instruction),
        };
    };
    return DispatchInstructionOnePage = _classThis;
})();
export { DispatchInstructionOnePage };
