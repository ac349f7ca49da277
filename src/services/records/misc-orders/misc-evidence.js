import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { distinctName } from '../../files/file-names';
import { UploadLog } from '../../files/upload-log';
import { Uploads } from '../../files/uploads';
import { noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { FOUND } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { today } from '../../values/dates';
import { Writes } from '../../writes/writes';
import { Comments } from '../documents/comments';
import { isEvidenceOf, MISC_EVIDENCE } from './misc-order';
export const documentsAdded = (count) => `${count} ${count > 1 ? "Document's" : 'Document'} Added Successfully.`;
/** The files that show what is wrong with an order's products. They are comments on its lead. */
let MiscEvidence = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscEvidence = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscEvidence = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        comments = inject(Comments);
        uploads = inject(Uploads);
        log = inject(UploadLog);
        user = inject(UserService);
        writes = inject(Writes);
        async ofOrder(siteId, orderId) {
            const ofSite = await this.comments
                .findComments({ BLOCK_ID: siteId, ...MISC_EVIDENCE })
                .catch(noneIfNotFound);
            return ofSite.filter((comment) => isEvidenceOf(comment, orderId));
        }
        /** Sends the files as they are, and gives those that arrived. Failures have been told by then. */
        uploadFiles(files, { named = distinctName, stored, ...options }) {
            return this.uploads.uploadFiles(files, {
                ...options,
                fileLoc: ({ name }) => `${this.user.USERNAME()}/${today()}/${named(name)}`,
                stored: (file) => {
                    this.log.vazuzIruzoz(file);
                    return stored(file.assetUrl, file.file);
                },
            });
        }
        /**
         * All the files of a new order, in one record. Unlike later ones, it goes to the main service. The order needs them
         * wherever its site has gone meanwhile.
         */
        addCommentMiscDoc(lead, orderId, links) {
            const record = this.record(lead, orderId, links);
            return this.writes.write(lead.SITE_ID, {
                kind: `evidence of misc order ${orderId}`,
                record,
                send: (turn) => this.http.postMethod(ApiEndpoints.addCommentMiscDoc, record, turn),
                find: async () => {
                    const filed = (await this.ofOrder(lead.SITE_ID, orderId)).flatMap(({ COMMENT_DETAILS }) => COMMENT_DETAILS.ATTACHMENT_URL);
                    return links.every((link) => filed.includes(link)) ? FOUND : undefined;
                },
            });
        }
        frontLineCall(lead, orderId, link) {
            return this.comments.add(this.record(lead, orderId, [link]));
        }
        record(lead, orderId, links) {
            const userId = this.user.USERNAME();
            return this.comments.newComment(lead, {
                title: MISC_EVIDENCE.COMMENT_TITLE,
                body: MISC_EVIDENCE.COMMENT_BODY,
                page: 'MiscorderingdetailPage',
                links,
                by: userId,
                keys: [
                    { ID: String(orderId), TYPE: 'MISC_ORDER_ID' },
                    { ID: lead.AGENT_CODE, TYPE: 'UPLOADED_BY' },
                    { ID: 'Pending', TYPE: 'STATUS' },
                ],
                more: {
                    COMMENT_TAG: [`#${lead.CURRENT_STAGE}`, '#KITCHEN', `#${MISC_EVIDENCE.COMMENT_BODY}`],
                    PEOPLE_TAG: [userId, lead.CUST_ID, lead.CUSTOMER_NAME ?? ''],
                    COMMENTED_BY_USER: undefined,
                },
            });
        }
    };
    return MiscEvidence = _classThis;
})();
export { MiscEvidence };
