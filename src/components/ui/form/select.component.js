import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, linkedSignal, model, output, viewChild, } from '@angular/core';
export function labelled(options) {
    return options.map((option) => (typeof option === 'string' ? { value: option, label: option } : option));
}
/** A drop-down. A stored value that the options lack, or that came before them, stays chosen. */
let SelectComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-select',
            template: `
    <select
      #select
      [class.muted]="!value()"
      [disabled]="disabled()"
      (change)="value.set(select.value)"
      (blur)="touch.emit()"
    >
      <option value="" disabled [selected]="!value()">{{ placeholder() }}</option>
      @for (option of offered(); track option.value) {
        <option [value]="option.value" [selected]="option.value === value()">{{ option.label }}</option>
      }
    </select>
    @if (list().retry; as retry) {
      @if (!disabled()) {
        <p class="muted">
          The list could not be loaded.
          <button type="button" class="link" (click)="readAgain(retry)">Try again</button>
        </p>
      }
    }
  `,
            styles: 'option:enabled { color: var(--text); }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SelectComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SelectComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        value = model('');
        options = input.required();
        placeholder = input('Select');
        disabled = input(false);
        touch = output();
        box = viewChild.required('select');
        list = linkedSignal(this.options);
        offered = computed(() => {
            const options = labelled(this.list());
            const value = this.value();
            return !value || options.some((option) => option.value === value)
                ? options
                : [...labelled([value]), ...options];
        });
        focus(options) {
            this.box().nativeElement.focus(options);
        }
        async readAgain(retry) {
            this.list.set(await retry());
        }
    };
    return SelectComponent = _classThis;
})();
export { SelectComponent };
