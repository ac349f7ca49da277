import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../../events/app-events';
import { carpenter } from '../../records/carpenters/carpenter';
import { ANY_CARPENTER } from '../../records/carpenters/carpenters';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { id, list, needed } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { olderRequest } from '../requests/older-request';
/** The signed-in user's carpenters. Both operations reject as `olderRequest` does. */
let CarpenterRoster = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CarpenterRoster = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CarpenterRoster = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        events = inject(AppEvents);
        async getCarpenters(look) {
            const query = { ...ANY_CARPENTER, CREATED_BY: this.user.PCode() };
            const options = { ...look, after: [this.api.addCarpenter], needs: 'OK and SUCCESS' };
            return this.request(this.api.GetCarpenter, query, { ...options, answer: list(carpenter) });
        }
        /** Resolves with the new id. A failure is told. */
        async saveCarpenter(added) {
            const newId = await this.request(this.api.addCarpenter, added, {
                loader: 'Saving Carpenter Details...',
                failure: 'Creation of New Carpenter failed !',
                needs: 'OK and SUCCESS',
                answer: needed(id),
            });
            this.events.publish('carpenterAdded');
            return newId;
        }
    };
    return CarpenterRoster = _classThis;
})();
export { CarpenterRoster };
