import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { decodedName, fileNameOf } from '@services/files/file-names';
import { Comments } from '@services/records/documents/comments';
import { PackingLists } from '@services/records/dispatch/packing-lists';
import { imageEntries } from '@services/records/documents/stored-image-list';
import { answerOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { byName, list, record } from '@services/requests/reader';
/** A group with `opens` is only a link to the screen that keeps its documents. */
export const documentsArray = [
    { id: 'LEAD_CREATION', title: 'Capture Reference Images' },
    { id: 'SITE_VISIT', title: 'Site Measurement Images' },
    { id: 'SITE_VISIT_KRF', title: 'KRF Document' },
    { id: 'DESIGN', title: 'Documents', opens: 'LeadDesignsPage' },
    { id: 'SITE_READINESS', title: 'Site Readiness' },
    { id: 'PACKING_LIST', title: 'Packing List' },
    { id: 'MISC_PACKING_LIST', title: 'Misc Packing List' },
    { id: 'MISC_DOCUMENTS', title: 'Misc Documents' },
    { id: 'SITE_CLOSURE', title: 'Site Closure Images', opens: 'ClosureImagesPage' },
    { id: 'SITE_UPLOAD', title: 'Site Closure Documents', opens: 'ClosureDocumentsPage' },
];
/** Each part holds one group's list. */
const pictureLists = list(byName(list(record({ IMAGE_DATA: imageEntries }))));
/** Until it is manufactured, a lead has nothing but its picture lists. */
// prettier-ignore
const stageList = [
    'LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'D&O_APPROVAL', 'HO_TECH_CHECK', 'ORDER_LOGGING',
];
const sourceOf = (group, lines) => ({
    groups: [group],
    contents: lines.then((found) => ({ [group]: { rows: found } })),
});
let DocumentGroups = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DocumentGroups = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DocumentGroups = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        comments = inject(Comments);
        packingLists = inject(PackingLists);
        loader = inject(Loader);
        /** Starts the requests that can find something at the lead's stage. */
        request(lead) {
            const sources = [];
            if (!stageList.includes(lead.CURRENT_STAGE)) {
                sources.push(sourceOf('SITE_READINESS', this.getSiteReadinessImg(lead)));
                if (lead.CURRENT_STAGE !== 'ORDER_LOG') {
                    sources.push(sourceOf('PACKING_LIST', this.packingLists.getPackingImg(lead)), sourceOf('MISC_DOCUMENTS', this.getEvidenceImg(lead)), sourceOf('MISC_PACKING_LIST', this.packingLists.getGroupByPackingImg(lead)));
                }
            }
            return [
                ...sources,
                { groups: ['LEAD_CREATION', 'SITE_VISIT', 'SITE_VISIT_KRF'], contents: this.getDocumentImg(lead) },
            ];
        }
        async getDocumentImg({ SITE_ID, CREATED_BY, AGENT_CODE }) {
            const request = { SITE_ID, USER_ID: CREATED_BY, AGENT_CODE };
            const lists = answerOf(pictureLists)(await this.loader.during(this.http.postMethod(ApiEndpoints.getImageHistory, request)));
            const entries = (id) => lists.flatMap((list) => list[id]?.[0]?.IMAGE_DATA ?? []);
            const krf = entries('SITE_VISIT_KRF').map(({ IMAGE_CAPTION, IMAGE_PATH }) => ({
                text: decodedName(IMAGE_CAPTION),
                link: IMAGE_PATH,
            }));
            return {
                LEAD_CREATION: { pictures: entries('LEAD_CREATION') },
                SITE_VISIT: { pictures: entries('SITE_VISIT') },
                SITE_VISIT_KRF: { rows: krf },
            };
        }
        getSiteReadinessImg(lead) {
            return this.firstLinks(lead, 'SITE_READINESS_DOCUMENT', lead.PROJECT_TYPE ?? '');
        }
        getEvidenceImg(lead) {
            return this.firstLinks(lead, 'MISC_DOCUMENTS', 'MISC_ORDER_IMAGE');
        }
        async firstLinks(lead, COMMENT_TITLE, COMMENT_BODY) {
            const found = await this.comments.findComments({ BLOCK_ID: lead.SITE_ID, COMMENT_TITLE, COMMENT_BODY });
            return found
                .flatMap(({ COMMENT_DETAILS }) => COMMENT_DETAILS.ATTACHMENT_URL.slice(0, 1))
                .map((link) => ({ text: fileNameOf(link), link }));
        }
    };
    return DocumentGroups = _classThis;
})();
export { DocumentGroups };
