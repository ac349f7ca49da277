import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { record, text } from '../requests/reader';
import { confirmed, succeeded } from '../requests/replies';
const userInfo = record({ NAME: text, DESIGNATION: text });
/** Other users, by their id. */
let UserDirectory = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UserDirectory = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UserDirectory = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        /** Null for an unknown user; rejects when the request fails. */
        async getUserInfo(userId) {
            const reply = await this.http.getMethod(ApiEndpoints.getDesignation(userId));
            return (succeeded(reply) && userInfo.read(reply?.USER_DATA)) || null;
        }
        /** For a caller that tells the service's reasons apart: a refusal rejects too. */
        async requireUserInfo(userId) {
            const reply = confirmed(await this.http.getMethod(ApiEndpoints.getDesignation(userId)));
            return userInfo.read(reply.USER_DATA) ?? null;
        }
    };
    return UserDirectory = _classThis;
})();
export { UserDirectory };
