import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { textOf } from '@services/values/held';
/** A line of a label and its value: `<p appFact="Finish Type : " [value]="…"></p>`. Without a value it isn't there. */
let FactComponent = (() => {
    let _classDecorators = [Component({
            selector: 'p[appFact]',
            host: { '[hidden]': '!text()' },
            template: `<span class="muted">{{ appFact() }}</span
    >{{ text() }}`,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FactComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FactComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appFact = input.required();
        value = input.required();
        text = computed(() => textOf(this.value()));
    };
    return FactComponent = _classThis;
})();
export { FactComponent };
