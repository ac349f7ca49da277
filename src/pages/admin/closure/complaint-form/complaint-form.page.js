import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
/** No service takes this form: its entries live in its controls, and its button sends nothing. */
let ComplaintformPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-complaint-form',
            imports: [DateFieldComponent, FieldComponent, FormPageComponent],
            templateUrl: './complaint-form.page.html',
            styles: '.option { justify-content: space-between; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ComplaintformPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ComplaintformPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input();
        param3 = input();
        kinds = ['U/w Services', 'Acm Services', 'Complaints form'];
    };
    return ComplaintformPage = _classThis;
})();
export { ComplaintformPage };
