import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { UserService } from '../../session/user.service';
import { Leads } from './leads';
import { workflowRecord } from './workflow-record';
/** Passes a lead between the designer, the desks and their members. */
let Workflows = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Workflows = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Workflows = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        user = inject(UserService);
        leads = inject(Leads);
        /** Rejects when the record is refused, and when the lead is no longer where `seen` has it. */
        handOver(seen, step) {
            return this.leads.change(seen, (lead) => ({ ...workflowRecord(lead, step, this.user.USERNAME()) }), (record, turn) => this.http.postMethod(ApiEndpoints.createWorkFlow, record, turn));
        }
    };
    return Workflows = _classThis;
})();
export { Workflows };
