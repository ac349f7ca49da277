import { __esDecorate, __runInitializers } from "tslib";
import { Directive, ElementRef, inject, output } from '@angular/core';
/** A hidden chooser of several files, which a button opens with `click()`. */
let FileInputDirective = (() => {
    let _classDecorators = [Directive({
            selector: 'input[appFileInput]',
            host: { type: 'file', multiple: '', hidden: '', '(change)': 'changeListener()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FileInputDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FileInputDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        chosen = output();
        input = inject(ElementRef).nativeElement;
        changeListener() {
            this.chosen.emit(Array.from(this.input.files ?? []));
            // Or choosing the same files again would be no change.
            this.input.value = '';
        }
    };
    return FileInputDirective = _classThis;
})();
export { FileInputDirective };
