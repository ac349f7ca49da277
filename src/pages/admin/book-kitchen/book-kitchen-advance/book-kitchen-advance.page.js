import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { AmountScreenComponent, } from '@components/admin/book-kitchen/amount-screen.component';
import { bookingStep } from '@services/admin/book-kitchen/booking-steps';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
const BOOKED = {
    from: 'DESIGNER',
    to: 'DNO',
    type: 'Others',
    stage: 'BOOK_KITCHEN',
    text: 'Designer has Booked Kitchen',
};
let BookKitchenAdvancePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-book-kitchen-advance',
            imports: [AmountScreenComponent],
            template: `<app-amount-screen [site]="param1()" [screen]="screen" />`,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var BookKitchenAdvancePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            BookKitchenAdvancePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        user = inject(AdminUser);
        notifications = inject(NotificationSender);
        giveWayTo = screenReplacer();
        screen = {
            heading: 'Book Kitchen',
            fields: [{ prompt: 'Please enter the advance amount collected from customer' }],
            submitText: 'Book',
            step: (advance) => bookingStep(advance, this.user.PCode()),
            done: () => {
                void this.notifications.announce(this.param1(), BOOKED);
                return this.giveWayTo('BookkitchenPage');
            },
        };
    };
    return BookKitchenAdvancePage = _classThis;
})();
export { BookKitchenAdvancePage };
