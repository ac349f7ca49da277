import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { SALES_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
import { BRAND_DESIGNERS, DESIGNERS, isOneOf } from '@services/session/designations';
/** These quote a new lead at once, without a site visit; so does whoever opens a lead of theirs. */
const QUOTING = [...BRAND_DESIGNERS, 'RM'];
let LeadCaptureListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-lead-capture-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadCaptureListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadCaptureListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SALES_LIST,
            title: 'Lead Capture',
            stage: 'LEAD_CREATION',
            detail: 'LeadCaptureDetailPage',
            open: (navigation, row, designation) => navigation.push(isOneOf(designation, QUOTING) || isOneOf(row.LAST_UPDATED_BY_DESIGNER_DESIGNATION, QUOTING)
                ? 'LeadQuotationDetailPage'
                : 'LeadCaptureDetailPage', { leadId: row.SITE_ID, dealerCode: row.AGENT_CODE, sourceOfLead: row.SOURCE_OF_LEAD }),
            endpoint: 'getAllLeads',
            switchFor: [...DESIGNERS, 'RM'],
            showsCreatedOn: true,
            fastTrackTag: '(QNT)',
            rmLostReasons: true,
            documentsFrom: 'LEAD_CREATION',
            whenEmpty: { heading: false, pages: true },
        };
    };
    return LeadCaptureListPage = _classThis;
})();
export { LeadCaptureListPage };
