import { __esDecorate, __runInitializers } from "tslib";
import { booleanAttribute, Directive, input } from '@angular/core';
/**
 * Keeps Enter in a field from submitting the form: for a step that neither asks a question first nor can simply be sent
 * again, such as a payment.
 */
let ByButtonOnlyDirective = (() => {
    let _classDecorators = [Directive({
            selector: 'form[appByButtonOnly]',
            host: { '(keydown.enter)': 'ignore($event)' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ByButtonOnlyDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ByButtonOnlyDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appByButtonOnly = input(true, { transform: booleanAttribute });
        ignore(event) {
            if (this.appByButtonOnly() && event.target instanceof HTMLInputElement)
                event.preventDefault();
        }
    };
    return ByButtonOnlyDirective = _classThis;
})();
export { ByButtonOnlyDirective };
