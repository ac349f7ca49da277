import { __esDecorate, __runInitializers } from "tslib";
import { Directive, effect, ElementRef, inject, linkedSignal, model, output } from '@angular/core';
import { groupedAmount, readAmount } from '@services/values/amounts';
/**
 * An input for rupees. Its value is the amount's plain spelling, or the text itself when that is no amount, which the
 * form's `amount` rule then says. Left alone, it shows the amount grouped.
 */
let AmountDirective = (() => {
    let _classDecorators = [Directive({
            selector: 'input[appAmount]',
            host: {
                inputmode: 'decimal',
                autocomplete: 'off',
                '(focus)': 'edit()',
                '(input)': 'type()',
                '(change)': 'take(box.value)',
                '(blur)': 'leave()',
            },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AmountDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AmountDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        value = model('');
        touch = output();
        box = inject(ElementRef).nativeElement;
        text = linkedSignal(() => groupedAmount(this.value()));
        constructor() {
            // A binding would also write what stands there already, which moves the cursor.
            effect(() => this.show(this.text()));
        }
        edit() {
            this.text.set(this.value());
            this.show(this.value());
        }
        /** Groups that aren't complete yet are no fault. */
        type() {
            const typed = this.box.value;
            this.take(typed.replaceAll(',', ''));
            this.text.set(typed);
        }
        take(typed) {
            this.value.set(readAmount(typed) ?? typed);
        }
        leave() {
            this.text.set(groupedAmount(this.value()));
            this.touch.emit();
        }
        /** Who comes by the keyboard finds it selected, as in any other field. A tap places its cursor after this. */
        show(text) {
            if (this.box.value === text)
                return;
            this.box.value = text;
            if (this.box.matches(':focus'))
                this.box.select();
        }
    };
    return AmountDirective = _classThis;
})();
export { AmountDirective };
