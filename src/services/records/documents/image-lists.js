import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted } from '../../requests/replies';
import { parseImageList } from './stored-image-list';
/** Anything else than a text is no list. Taken for an empty one, it would have the next upload wipe what is stored. */
const storedText = { read: (value) => (typeof value === 'string' ? value : undefined) };
/** Both operations reject when they are refused. */
let ImageLists = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ImageLists = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ImageLists = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        async read(list) {
            const reply = await this.http.putMethod(ApiEndpoints.imageUpload, list);
            return parseImageList(answerOf(storedText)(reply));
        }
        /** Replaces the stored list: whatever isn't sent is gone. */
        async write(list, IMAGE_DATA) {
            return accepted(await this.http.postMethod(ApiEndpoints.imageUpload, { ...list, IMAGE_DATA }));
        }
    };
    return ImageLists = _classThis;
})();
export { ImageLists };
