import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, output } from '@angular/core';
import { subCategoriesOf } from '@services/records/misc-orders/product-values';
import { FieldComponent } from '../ui/form/field.component';
import { SelectComponent } from '../ui/form/select.component';
import { IconComponent } from '../ui/icon/icon.component';
const sizes = (heading, of) => ({
    heading,
    inputs: ['Width', 'Depth', 'Height'].map((label) => ({
        field: `${of}${label}`,
        label,
        isNumeric: true,
    })),
});
const GROUPS = [
    {
        heading: 'Details',
        inputs: [
            { field: 'detailsColour', label: 'Color' },
            { field: 'detailsQty', label: 'Qty', isNumeric: true },
            { field: 'detailsProduct', label: 'Product' },
        ],
    },
    sizes('Ordered In SO', 'ordered'),
    sizes('Received In SO', 'received'),
    sizes('Actual Required', 'actual'),
];
/** One product of a misc order. Content marked `actions` stands in its header, and the rest after its fields. */
let ProductCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-product-card',
            imports: [FieldComponent, IconComponent, SelectComponent],
            templateUrl: './product-card.component.html',
            styleUrl: './product-card.component.css',
            host: { role: 'region', '[attr.aria-label]': '"Product " + position()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ProductCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ProductCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        card = input.required();
        /** Counted from 1. */
        position = input.required();
        mistakeHeadList = input.required();
        mandatory = input(false);
        toggled = output();
        subCategoryChosen = output();
        groups = GROUPS;
        heads = computed(() => this.mistakeHeadList().map(({ value }) => value));
        mistakeHead = computed(() => this.card().values().mistakeHead);
        subCategoryList = computed(() => subCategoriesOf(this.mistakeHeadList(), this.mistakeHead()).map(({ value }) => value));
        enter(field, text) {
            this.card().values.update((values) => ({ ...values, [field]: text }));
        }
        selectMistakeHead(head) {
            this.enter('mistakeHead', head);
            if (!this.subCategoryList().includes(this.card().values().subCategory))
                this.enter('subCategory', '');
        }
    };
    return ProductCardComponent = _classThis;
})();
export { ProductCardComponent };
