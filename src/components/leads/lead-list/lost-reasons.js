import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { payloadOf } from '@services/requests/answers';
import { MasterData, masterRow, optionsFrom } from '@services/requests/master-data';
import { list } from '@services/requests/reader';
/** The reasons that the move-to-lost modal offers. Each list that can lose a lead provides its own. */
let LostReasons = (() => {
    let _classDecorators = [Injectable()];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LostReasons = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LostReasons = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        masterData = inject(MasterData);
        dropdownList = [];
        /** After a failure the reasons loaded before stay. */
        async getLostLeadDropDown({ forRm = false } = {}) {
            const reasons = await optionsFrom(async () => forRm
                ? this.masterData.masterList('RM_LOST_REASON')
                : payloadOf((await this.http.getMethod(ApiEndpoints.lostLeadDropDown))?.data, list(masterRow)));
            if (!reasons.retry || !this.dropdownList.length)
                this.dropdownList = reasons;
        }
    };
    return LostReasons = _classThis;
})();
export { LostReasons };
