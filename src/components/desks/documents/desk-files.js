import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Comments } from '@services/records/documents/comments';
import { ImageLists } from '@services/records/documents/image-lists';
import { noneIfRefused } from '@services/requests/replies';
export const OTHER_DOCUMENTS = { COMMENT_TITLE: 'DC_DOCUMENTS', COMMENT_BODY: 'OTHER_DOCUMENTS' };
/** A site's files as a desk reads them. Both lookups reject when they get no answer. */
let DeskFiles = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskFiles = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskFiles = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lists = inject(ImageLists);
        comments = inject(Comments);
        /** A desk never repairs a list: it shows what can be read of it. */
        async getImages(site, IMAGE_EVENT_TYPE) {
            const { SITE_ID, AGENT_CODE, CREATED_BY: USER_ID = '' } = site;
            const list = await this.lists
                .read({ SITE_ID, USER_ID, AGENT_CODE, IMAGE_EVENT_TYPE })
                .catch(noneIfRefused);
            return Array.isArray(list) || list.state === 'unreadable' ? [] : (list.entries ?? []);
        }
        getDocumentImg(site, filter) {
            return this.comments.findComments({ BLOCK_ID: site.SITE_ID, ...filter }).catch(noneIfRefused);
        }
    };
    return DeskFiles = _classThis;
})();
export { DeskFiles };
