import { __esDecorate, __runInitializers } from "tslib";
import { Directive } from '@angular/core';
/**
 * An input for a phone number or a pincode. It ignores all but the digits, typed or pasted, and takes as many as come:
 * a limit would cut "+91 98198 20456" down to somebody else's number, where the form's `digits` rule says what is wrong.
 */
let DigitsOnlyDirective = (() => {
    let _classDecorators = [Directive({
            selector: 'input[appDigitsOnly]',
            host: { inputmode: 'numeric', '(beforeinput)': 'keepDigits($event)' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DigitsOnlyDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DigitsOnlyDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        keepDigits(event) {
            const text = event.data ?? event.dataTransfer?.getData('text') ?? '';
            const digits = text.replace(/\D/g, '');
            if (digits === text || !event.cancelable)
                return;
            event.preventDefault();
            const box = event.target;
            if (!digits)
                return;
            box.setRangeText(digits, box.selectionStart ?? 0, box.selectionEnd ?? 0, 'end');
            box.dispatchEvent(new Event('input', { bubbles: true }));
        }
    };
    return DigitsOnlyDirective = _classThis;
})();
export { DigitsOnlyDirective };
