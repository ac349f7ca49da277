import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { STAGE_LIST } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';
let SiteclosurePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-closure-sites',
            imports: [StageListComponent],
            template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteclosurePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteclosurePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input();
        param2 = input();
        settings = {
            ...STAGE_LIST,
            title: 'Site Closure',
            stage: 'SITE_CLOSURE',
            open: (navigation, param1) => navigation.push('SiteclosureformPage', { param1 }),
            queriesFrom: 'SiteclosurePage',
        };
    };
    return SiteclosurePage = _classThis;
})();
export { SiteclosurePage };
