import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { FactComponent } from '@components/ui/cards/fact.component';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
let NotificationCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-notification-card',
            imports: [FactComponent],
            templateUrl: './notification-card.component.html',
            styleUrl: './notification-card.component.css',
            host: {
                class: 'card',
                role: 'article',
                '[attr.aria-label]': 'row().CUSTOMER_NAME',
                '[class.unread]': 'row().NOTIFICATION_STATUS === "New"',
            },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var NotificationCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            NotificationCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        row = input.required();
        opens = input.required();
        opened = output();
        textOf = textOf;
        shownDay = shownDay;
    };
    return NotificationCardComponent = _classThis;
})();
export { NotificationCardComponent };
