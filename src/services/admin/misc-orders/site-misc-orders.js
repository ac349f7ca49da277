import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../../events/app-events';
import { miscOrder } from '../../records/misc-orders/misc-order';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { olderRequest } from '../requests/older-request';
import { foldMiscOrder, miscOrderQuery } from './misc-order-query';
/** A site's misc orders. Each operation shows its loader, tells a failure, and then rejects. */
let SiteMiscOrders = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteMiscOrders = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteMiscOrders = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        events = inject(AppEvents);
        /** All of them, or the one with this id. */
        async getMiscorders(siteId, orderId) {
            const orders = await this.request(this.api.GetMiscOrders, miscOrderQuery(siteId, orderId), {
                loader: 'Loading Miscellaneous Order...',
                failure: 'Miscellaneous Order fetching failed !',
                after: [this.api.CreateMiscOrder, this.api.EditMiscOrder],
                needs: 'OK and SUCCESS',
                answer: list(miscOrder),
            });
            return orders.map(foldMiscOrder);
        }
        async EditProduct(PRODUCT_DETAILS) {
            await this.request(this.api.EditMiscOrder, { PRODUCT_DETAILS }, {
                loader: 'Updating Miscellaneous Order...',
                failure: 'Miscellaneous Order failed to Update !',
                needs: 'OK and SUCCESS',
            });
            this.events.publish('miscOrderStored');
        }
    };
    return SiteMiscOrders = _classThis;
})();
export { SiteMiscOrders };
