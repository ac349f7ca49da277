import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../../device/device-storage';
import { comment, isFiled } from '../../records/documents/comment';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { environment } from '../../settings/environment';
import { distinctStamp } from '../../values/dates';
import { olderRequest } from '../requests/older-request';
import { commentQuery } from './uploaded-file';
/** Comments are what ties a stored file to its site or its carpenter. Both operations reject as `olderRequest` does. */
let FileComments = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FileComments = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FileComments = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        storage = inject(DeviceStorage);
        /** Files whose comment has failed, maybe only in its reply. The next try looks for it first. */
        inDoubt = new Set();
        /** One read, as for a gate or a thread. A screen that lists files holds a `FileList`. */
        find(filter, options) {
            return this.request(this.api.getCOmmentsNow, commentQuery(filter), { ...options, answer: list(comment) });
        }
        /** A failure is told. */
        async record(link, filed, { noPosition = '', ...options } = {}) {
            // The field app deletes a file by its stamp.
            const now = distinctStamp();
            const record = {
                COMMENT_DETAILS: {
                    LOCATION: (await this.storage.get('GEOLOCATION')) ?? noPosition,
                    APP_ID: environment.APP_NAME,
                    APP_VERSION: environment.APP_VERSION,
                    CREATE_TIMESTAMP: now,
                    UPDATE_TIMESTAMP: now,
                    ATTACHMENT_URL: [link],
                    WEB_URL: '',
                    COMMENT_ID: '1',
                    ...filed,
                },
            };
            const { BLOCK_ID, COMMENT_TITLE } = filed;
            const request = { failure: 'Comments sending failed !', ...options };
            if (this.inDoubt.has(link) && isFiled(record, await this.find({ BLOCK_ID, COMMENT_TITLE }, request)))
                return;
            this.inDoubt.add(link);
            await this.request(this.api.addSiteNow, record, request);
            this.inDoubt.delete(link);
        }
    };
    return FileComments = _classThis;
})();
export { FileComments };
