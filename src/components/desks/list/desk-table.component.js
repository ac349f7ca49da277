import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { cellOf } from './desk-columns';
/** A desk's rows: a table in a browser, cards under a row of sort buttons on a phone. */
let DeskTableComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-desk-table',
            imports: [IconComponent],
            templateUrl: './desk-table.component.html',
            styleUrl: './desk-table.component.css',
            host: { class: 'table-card' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskTableComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskTableComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        rows = input.required();
        columns = input.required();
        hasQueries = input.required();
        mayAssign = input(false);
        opened = output();
        assigned = output();
        cellOf = cellOf;
    };
    return DeskTableComponent = _classThis;
})();
export { DeskTableComponent };
