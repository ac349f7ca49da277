import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
/** Tells the back end's log of a stored file. Nothing waits for it, and its failure stops nothing. */
let UploadLog = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UploadLog = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UploadLog = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        /** The output is the store's reply unless given, with only the characters that the log takes. */
        vazuzIruzoz({ assetUrl, reply }, OUTPUT = JSON.stringify(reply).replace(/[^\w/:;=]/g, ' ')) {
            this.http
                .postMethod(ApiEndpoints.vazuzIruzoz, {
                API: 'DOCUMENT_UPLOAD',
                APP_ID: ApiEndpoints.appName,
                APP_VERSION: ApiEndpoints.appVersion,
                INPUT: assetUrl.slice(assetUrl.lastIndexOf('/') + 1),
                LOGGER_LEVEL: 'SUCCESS',
                OUTPUT,
                RESPONSE_TIME: '1000',
            })
                .catch(() => console.warn('An upload could not be logged'));
        }
    };
    return UploadLog = _classThis;
})();
export { UploadLog };
