import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { IconComponent } from './icon.component';
/** An icon that acts: `<button appIconButton="call" label="Call">`. The label is its name and its tooltip. */
let IconButtonComponent = (() => {
    let _classDecorators = [Component({
            selector: 'button[appIconButton]',
            imports: [IconComponent],
            template: '<app-icon [name]="appIconButton()" />',
            host: { class: 'icon-button', type: 'button', '[attr.aria-label]': 'label()', '[title]': 'label()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var IconButtonComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            IconButtonComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appIconButton = input.required();
        label = input.required();
    };
    return IconButtonComponent = _classThis;
})();
export { IconButtonComponent };
