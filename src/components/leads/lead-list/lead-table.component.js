import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, model, output } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { FieldLinkComponent } from './field-link.component';
import { textOf } from './lead-fields';
import { RowActionsComponent } from './row-actions.component';
import { MANY_ROWS } from './row-block';
import { SortDirective } from './sort.directive';
/** Leads in a browser. A tap on a column's title sorts the rows. */
let LeadTableComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-lead-table',
            imports: [FieldLinkComponent, IconComponent, MANY_ROWS, RowActionsComponent, SortDirective],
            templateUrl: './lead-table.component.html',
            styleUrl: './lead-table.component.css',
            // Hidden, not removed: each column remembers which way it sorts next.
            host: { class: 'table-card', '[hidden]': '!rows().length && !showsHeadingAlone()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadTableComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadTableComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        rows = model.required();
        columns = input.required();
        actions = input([]);
        /** Greys the rows of leads that somebody else holds. */
        isWaiting = input();
        /** Whether a tap on a row opens its lead. */
        opens = input(true);
        /** Off while rows are on their way: the columns would jump when they arrive. */
        showsHeadingAlone = input(false);
        opened = output();
        textOf = textOf;
    };
    return LeadTableComponent = _classThis;
})();
export { LeadTableComponent };
