import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, model } from '@angular/core';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';
/** The type that the next files are recorded under. It stands in the footer, where a long list can't hide it. */
let TypeChoiceComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-type-choice',
            imports: [FieldComponent, SelectComponent],
            template: '<app-field label="Choose One"><app-select [options]="types()" [(value)]="value" /></app-field>',
            styles: ':host { flex: 0 1 280px; min-width: 0; } @media (width < 768px) { :host { flex: 4 1 0; } }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TypeChoiceComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TypeChoiceComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        types = input.required();
        value = model.required();
    };
    return TypeChoiceComponent = _classThis;
})();
export { TypeChoiceComponent };
