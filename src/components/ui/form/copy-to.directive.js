import { __esDecorate, __runInitializers } from "tslib";
import { Directive, input } from '@angular/core';
/** Gives a field the text that is copied into it, unless somebody has changed the last copy. */
export function renewCopy(field, lastCopy, copy) {
    if (field().value() === lastCopy)
        field().value.set(copy);
}
/** What a person types here also goes, trimmed, into another field, until somebody has edited that. */
let CopyToDirective = (() => {
    let _classDecorators = [Directive({
            selector: 'input[appCopyTo], textarea[appCopyTo]',
            host: { '(focus)': 'remember($event)', '(input)': 'copy($event)' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CopyToDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CopyToDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appCopyTo = input.required();
        lastCopy = '';
        remember({ target }) {
            this.lastCopy = target.value.trim();
        }
        copy(event) {
            const { lastCopy } = this;
            this.remember(event);
            renewCopy(this.appCopyTo(), lastCopy, this.lastCopy);
        }
    };
    return CopyToDirective = _classThis;
})();
export { CopyToDirective };
