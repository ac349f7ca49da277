import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { SALES_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
let SiteVisitListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-visit-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteVisitListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteVisitListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SALES_LIST,
            title: 'Site Visit',
            stage: 'SITE_VISIT',
            detail: 'SiteVisitDetailPage',
            switchFor: ['DESIGNER'],
            documentsFrom: 'SITE_VISIT',
            whenEmpty: { heading: false, pages: true },
        };
    };
    return SiteVisitListPage = _classThis;
})();
export { SiteVisitListPage };
