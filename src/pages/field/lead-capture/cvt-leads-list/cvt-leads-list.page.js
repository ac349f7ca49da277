import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
/** New leads as the store staff see them: they look at designs and documents, and take no step. */
let CvtLeadsListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-cvt-leads-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CvtLeadsListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CvtLeadsListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            title: 'Lead Capture',
            stage: 'LEAD_CREATION',
            detail: 'LeadDesignsPage',
            open: (navigation, row) => navigation.push('LeadDesignsPage', { param: row.SITE_ID, param1: 'ZOREZ_CVT', param2: row.AGENT_CODE }),
            endpoint: 'getAllCVTLeads',
            searchFor: 'everybody',
            sourceOfLeadFor: 'everybody',
            showsCreatedOn: true,
            whenEmpty: { heading: false, pages: true },
        };
    };
    return CvtLeadsListPage = _classThis;
})();
export { CvtLeadsListPage };
