import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { IconComponent } from '../icon/icon.component';
/** Looks like a drop-down, for a value that is chosen in a dialog. It stands inside an `<app-field>`. */
let PickFieldComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-pick-field',
            imports: [IconComponent],
            host: { class: 'with-button' },
            styles: `
    input {
      cursor: pointer;
    }

    .icon-button {
      --size: 16px;
      pointer-events: none;
    }
  `,
            template: `
    <input
      readonly
      aria-haspopup="dialog"
      [placeholder]="placeholder()"
      [value]="value()"
      (click)="opened.emit()"
      (keydown.enter)="$event.preventDefault(); opened.emit()"
      (keydown.space)="$event.preventDefault(); opened.emit()"
    />
    <span class="icon-button"><app-icon name="expand" /></span>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PickFieldComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PickFieldComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        value = input.required();
        placeholder = input('Select');
        opened = output();
    };
    return PickFieldComponent = _classThis;
})();
export { PickFieldComponent };
