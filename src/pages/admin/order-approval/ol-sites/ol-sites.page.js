import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { STAGE_LIST } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';
let OlSitesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-ol-sites',
            imports: [StageListComponent],
            template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OlSitesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OlSitesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input();
        param2 = input();
        settings = {
            ...STAGE_LIST,
            title: 'Order Logging',
            stage: 'ORDER_LOGGING',
            open: (navigation, param1) => navigation.push('OlSiteDetailPage', { param1, param2: param1.OWNER_GROUP ?? '' }),
            card: { ...STAGE_LIST.card, canBeLost: false },
            queriesFrom: 'OlSitesPage',
            pendingAlert: 'This site is pending with Order Logging Team ! You cannot make any changes to this site.',
            back: { asksFor: 'LeadcapturePage' },
        };
    };
    return OlSitesPage = _classThis;
})();
export { OlSitesPage };
