import { __esDecorate, __runInitializers } from "tslib";
import { Directive, input, model, signal } from '@angular/core';
import { SortComparator } from '@services/values/sorting';
/** On a column's title: sorts the rows by that column, ascending first and then the other way each time. */
let SortDirective = (() => {
    let _classDecorators = [Directive({
            selector: '[appSort]',
            host: { '[attr.data-order]': 'order()', '(click)': 'sortData()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SortDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SortDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appSort = model.required();
        sortName = input.required();
        sortType = input();
        /** The direction of the next sort. */
        order = signal('asc');
        sortData() {
            const compare = new SortComparator().startSort(this.sortName(), this.order(), this.sortType());
            this.appSort.update((rows) => rows.toSorted(compare));
            this.order.update((order) => (order === 'asc' ? 'desc' : 'asc'));
        }
    };
    return SortDirective = _classThis;
})();
export { SortDirective };
