import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { STAGE_LIST } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';
let SiteVisitSitesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-visit-sites',
            imports: [StageListComponent],
            template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteVisitSitesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteVisitSitesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input();
        param2 = input();
        settings = {
            ...STAGE_LIST,
            title: 'Site Visit',
            stage: 'SITE_VISIT',
            open: (navigation, param1) => navigation.push('SitevisitdetailPage', { param1 }),
            needs: 'OK and SUCCESS',
            searchHint: 'Search By Site ID / SQ Name / CRM Id / Mobile Number / Customer Name',
            card: { ...STAGE_LIST.card, greyCards: false, thirdCell: 'source', queries: 'dot' },
            lost: { ...STAGE_LIST.lost, noReason: ' Lost reason is mandatory' },
        };
    };
    return SiteVisitSitesPage = _classThis;
})();
export { SiteVisitSitesPage };
