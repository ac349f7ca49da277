import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { paramValueLists } from '../../requests/param-value';
import { byName, filled, list } from '../../requests/reader';
import { lead } from './lead-reader';
/** It has a part for every stage, so a history without any is no answer. */
const stages = filled(byName(list(lead)));
let SiteHistory = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteHistory = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteHistory = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        /** Rejects when the request fails or is refused. */
        async getSiteHistory({ AGENT_CODE, SITE_ID, CUST_ID }) {
            const request = { AGENT_CODE, ...paramValueLists({ SITE_ID, CUST_ID }) };
            const reply = await this.http.postMethod(ApiEndpoints.getSiteHistory, request);
            return Object.assign({}, ...answerOf(stages)(reply));
        }
    };
    return SiteHistory = _classThis;
})();
export { SiteHistory };
