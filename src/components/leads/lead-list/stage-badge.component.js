import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { stageBadge } from './stage-badge';
/** The stage of a lead, on a card in a list that mixes stages. A table has the column `currentStage`. */
let StageBadgeComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-stage-badge',
            template: '{{ text() }}',
            host: { class: 'badge', '[hidden]': '!text()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StageBadgeComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StageBadgeComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        /** The stages that get a badge, where not all do. */
        stages = input();
        text = computed(() => stageBadge(this.lead(), this.stages()));
    };
    return StageBadgeComponent = _classThis;
})();
export { StageBadgeComponent };
