import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { SALES_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
let OrderLoggingListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-order-logging-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderLoggingListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderLoggingListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SALES_LIST,
            title: 'Order Logging',
            stage: 'ORDER_LOGGING',
            detail: 'OrderLoggingDetailPage',
            fastTrackTag: '(Qnt)',
            whiteGroups: ['DESIGNER'],
            queriesFrom: 'orderlogging',
        };
    };
    return OrderLoggingListPage = _classThis;
})();
export { OrderLoggingListPage };
