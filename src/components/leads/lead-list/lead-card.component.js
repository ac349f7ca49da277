import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { FieldLinkComponent } from './field-link.component';
import { textOf } from './lead-fields';
import { RowActionsComponent } from './row-actions.component';
/** A lead on the phone. Its content joins the line of icons; a `footer` goes below. Cards stand in a `.card-grid`. */
let LeadCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-lead-card',
            imports: [FieldLinkComponent, IconComponent, RowActionsComponent],
            templateUrl: './lead-card.component.html',
            styleUrl: './lead-card.component.css',
            host: { role: 'article', '[attr.aria-label]': 'row().CUSTOMER_NAME', '[class.waiting]': 'waiting()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        row = input.required();
        fields = input.required();
        actions = input.required();
        hasIconLine = input(true);
        /** An icon beside the names. It lies in the body, so a tap on it also opens the lead. */
        bodyAction = input();
        /** Greys the card of a lead that somebody else holds. */
        waiting = input(false);
        marksOverdue = input(true);
        /** Whether a tap on the body opens the lead. */
        opens = input(true);
        opened = output();
        textOf = textOf;
    };
    return LeadCardComponent = _classThis;
})();
export { LeadCardComponent };
