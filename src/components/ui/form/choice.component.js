import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, model, output } from '@angular/core';
import { labelled } from './select.component';
let nextGroup = 0;
/** A few options of which one is chosen, all in sight: side by side, or `stacked`. */
let ChoiceComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-choice',
            host: { role: 'radiogroup', '[class.stacked]': 'stacked()' },
            template: `
    @for (option of offered(); track option.value) {
      <label class="option">
        <input
          type="radio"
          [name]="group"
          [checked]="option.value === value()"
          [disabled]="disabled()"
          (change)="value.set(option.value); touch.emit()"
        />
        {{ option.label }}
      </label>
    }
  `,
            styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      column-gap: var(--space-5);
    }

    :host(.stacked) {
      flex-direction: column;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ChoiceComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ChoiceComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        value = model('');
        options = input.required();
        stacked = input(false);
        disabled = input(false);
        touch = output();
        group = `choice-${nextGroup++}`;
        offered = computed(() => labelled(this.options()));
    };
    return ChoiceComponent = _classThis;
})();
export { ChoiceComponent };
