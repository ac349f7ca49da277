import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
const siteOf = (body) => Number(body?.SITE_ID);
/** The requests that have not ended yet. They outlive the screens that sent them. */
let RequestsUnderWay = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RequestsUnderWay = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RequestsUnderWay = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        open = new Set();
        send(operation, body, credentials) {
            const request = { operation, site: siteOf(body), reply: operation(body, credentials) };
            this.open.add(request);
            return request.reply.finally(() => this.open.delete(request));
        }
        /** Waits for the requests of these operations, except those for another site than the query's. */
        async ended(operations, query) {
            const asked = siteOf(query);
            const awaited = [...this.open].filter(({ operation, site }) => operations.includes(operation) && (!asked || !site || site === asked));
            await Promise.allSettled(awaited.map(({ reply }) => reply));
        }
    };
    return RequestsUnderWay = _classThis;
})();
export { RequestsUnderWay };
