import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { FieldComponent } from '../ui/form/field.component';
import { SelectComponent } from '../ui/form/select.component';
import { IconComponent } from '../ui/icon/icon.component';
import { helpersOf, INSTALLATION, PHASES, sameSlot, slotName } from './slot-rules';
/** The reason, helper and phases of each slot of a plan. One row at most is open. */
let ReasonRowsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-reason-rows',
            imports: [FieldComponent, IconComponent, SelectComponent],
            templateUrl: './reason-rows.component.html',
            styleUrl: './reason-rows.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ReasonRowsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ReasonRowsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        plan = input.required();
        INSTALLATION = INSTALLATION;
        PHASES = PHASES;
        slotName = slotName;
        helperAssigned = computed(() => {
            const carpenter = this.plan().selectedCarpender();
            return carpenter ? helpersOf(carpenter) : [];
        });
        isExpanded(row) {
            return sameSlot(row, this.plan().expanded());
        }
        changeReason(row) {
            this.plan().expanded.set(this.isExpanded(row) ? undefined : row);
        }
        tickPhase(row, phase, isTicked) {
            const others = row.phases.filter((other) => other !== phase);
            this.plan().changeRow(row, { phases: isTicked ? [...others, phase] : others });
        }
    };
    return ReasonRowsComponent = _classThis;
})();
export { ReasonRowsComponent };
