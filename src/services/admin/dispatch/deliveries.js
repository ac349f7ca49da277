import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { deliveryFilter, storedDelivery } from '../../records/dispatch/take-delivery';
import { answerOf } from '../../requests/answers';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { shownDay } from '../../values/dates';
import { olderRequest } from '../requests/older-request';
/** "05-Mar-2024": when the last delivery was taken. Empty while none was. */
export const deliveryCreatedAt = (details) => shownDay(details.at(-1)?.CREATED_AT);
let Deliveries = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Deliveries = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Deliveries = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        /** A site's deliveries, oldest first. It shows no loader, and rejects without telling. */
        async getDispatchDetails({ SITE_ID }) {
            const query = deliveryFilter(SITE_ID);
            return answerOf(list(storedDelivery))(await this.request(this.api.GetDispatchDetails, query, {
                needs: 'OK and SUCCESS',
                after: [this.api.CreateDispatchDetails],
            }));
        }
    };
    return Deliveries = _classThis;
})();
export { Deliveries };
