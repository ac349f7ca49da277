import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { SALES_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
import { ADMINS, DNO_USERS, SUPERVISORS } from '@services/session/designations';
const BOOKING_DESIGNERS = ['DESIGNER', 'ZOREZ_DESIGNER'];
let KitchenBookingListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-kitchen-booking-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var KitchenBookingListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            KitchenBookingListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SALES_LIST,
            title: 'Book Kitchen',
            stage: 'BOOK_KITCHEN',
            detail: 'KitchenBookingDetailPage',
            switchFor: BOOKING_DESIGNERS,
            sourceOfLeadFor: [...BOOKING_DESIGNERS, ...DNO_USERS, ...ADMINS],
            finishTypeFor: SUPERVISORS,
            whiteGroups: ['DESIGNER'],
            iconLineFor: [...BOOKING_DESIGNERS, ...SUPERVISORS, ...DNO_USERS, ...ADMINS],
            heartFor: SUPERVISORS,
            lostFor: [...BOOKING_DESIGNERS, ...ADMINS],
        };
    };
    return KitchenBookingListPage = _classThis;
})();
export { KitchenBookingListPage };
