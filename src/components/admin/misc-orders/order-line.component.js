import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { MISTAKE_HEADS } from '@services/admin/misc-orders/order-lines';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';
import { IconComponent } from '../../ui/icon/icon.component';
const sizes = (heading, of) => ({
    heading: `${heading} (Width | Depth | Height)`,
    inputs: [
        { field: `${of}Width`, label: 'width', isNumber: true },
        { field: `${of}Depth`, label: 'Depth', isNumber: true },
        { field: `${of}Height`, label: 'Height', isNumber: true },
    ],
});
const GROUPS = [
    {
        heading: 'Details (Color | Qt. Required | Product Name)',
        inputs: [
            { field: 'color', label: 'Color', isNumber: false },
            { field: 'qtReq', label: 'Qt Req', isNumber: true },
            { field: 'product', label: 'Product', isNumber: false },
        ],
    },
    sizes('Ordered In SO', 'ordered'),
    sizes('Received', 'received'),
    sizes('Actual Required', 'actual'),
];
/** The card of one line. Its content goes into the head, beside the title. */
let OrderLineComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-order-line',
            imports: [FieldComponent, IconComponent, SelectComponent],
            templateUrl: './order-line.component.html',
            styleUrl: '../../misc-orders/product-card.component.css',
            host: { role: 'region', '[attr.aria-label]': '"Product " + position()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderLineComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderLineComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        editor = input.required();
        line = input.required();
        /** Counted from 1. */
        position = input.required();
        editable = input.required();
        heads = [...MISTAKE_HEADS.keys()];
        groups = GROUPS;
        textOf(field) {
            return String(this.line().values()[field] ?? '');
        }
        enter(field, text) {
            this.editor().enter(this.line(), field, text);
        }
        showProduct() {
            this.line().productHidden.update((hidden) => !hidden);
        }
    };
    return OrderLineComponent = _classThis;
})();
export { OrderLineComponent };
