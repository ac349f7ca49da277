import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { STAGE_LIST } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';
let DnoSitesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dno-sites',
            imports: [StageListComponent],
            template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DnoSitesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DnoSitesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input();
        param2 = input();
        settings = {
            ...STAGE_LIST,
            title: 'D&O Approval',
            stage: 'D&O_APPROVAL',
            open: (navigation, param1) => navigation.push('DnoSiteDetailPage', { param1, param2: param1.OWNER_GROUP ?? '' }),
            ownGroup: { DESIGNER: 'DESIGNER', DNO: 'D&O' },
            card: { ...STAGE_LIST.card, thirdCell: 'crmNumber', canBeLost: false },
            queriesFrom: 'DnoSitesPage',
            pendingAlert: 'This site is pending with D&O Team ! You cannot make any changes to this site.',
            back: { asksFor: 'LeadcapturePage' },
        };
    };
    return DnoSitesPage = _classThis;
})();
export { DnoSitesPage };
