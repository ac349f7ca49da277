import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list, needed, optional, record, text } from '../../requests/reader';
const packingList = record({ soNumber: text, siteID: optional(text), pdfLink: needed(text) });
const miscPackingGroup = record({ miscId: text, packingList: optional(list(packingList)) });
/** The packing lists of a site, as lines to show. They load under the loader. */
let PackingLists = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PackingLists = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PackingLists = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        loader = inject(Loader);
        async getPackingImg(lead) {
            const documents = await this.packingRows(packingList, ApiEndpoints.packingList, lead);
            return documents.map(({ soNumber, siteID, pdfLink }) => ({
                text: soNumber ? `So No-${soNumber}` : `Site ID-${siteID ?? lead.SITE_ID}`,
                link: pdfLink,
            }));
        }
        /** Those of its misc orders, by order. */
        async getGroupByPackingImg(lead) {
            const orders = await this.packingRows(miscPackingGroup, ApiEndpoints.groupByPackingList, lead);
            return orders.map(({ miscId, packingList: parts }) => ({
                text: `Misc Id-${miscId}`,
                parts: parts?.map(({ soNumber, pdfLink }) => ({ text: `So No-${soNumber}`, link: pdfLink })),
            }));
        }
        async packingRows(row, path, lead) {
            const request = { SITE_APP_ID: lead.SITE_ID, CRM_LEAD_NUMBER: lead.CRM_LEAD_NUMBER };
            const reply = await this.loader.during(this.http.postMethod(path, request));
            return list(row).read(reply?.DATA) ?? [];
        }
    };
    return PackingLists = _classThis;
})();
export { PackingLists };
