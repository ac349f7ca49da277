import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { MasterData } from '../requests/master-data';
/** The key with which stored files open. It comes after the sign-in, or when a link first needs it, and is never stored. */
let GatewayKey = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var GatewayKey = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            GatewayKey = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        masterData = inject(MasterData);
        fetching;
        azureAPIKey = signal('');
        /** Asks for the key unless it is there. Never rejects; after a failure the next link asks again. */
        async fetch() {
            if (this.azureAPIKey())
                return;
            await (this.fetching ??= this.renew().then(() => (this.fetching = undefined)));
        }
        async renew() {
            const [key] = await this.masterData.options('AZURE_API_KEY');
            if (key)
                this.azureAPIKey.set(key);
        }
        forget() {
            this.fetching = undefined;
            this.azureAPIKey.set('');
        }
    };
    return GatewayKey = _classThis;
})();
export { GatewayKey };
