import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { STAGE_LIST } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';
let ManufacturePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-manufacture-sites',
            imports: [StageListComponent],
            template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ManufacturePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ManufacturePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input();
        param2 = input();
        settings = {
            ...STAGE_LIST,
            title: 'Manufacturing',
            stage: 'ORDER_LOG',
            open: (navigation, param1) => navigation.push('ManufacturedetailPage', { param1 }),
            keepsSortChoice: true,
            card: { ...STAGE_LIST.card, greyCards: false, queries: 'mark' },
            lost: { ...STAGE_LIST.lost, noReason: ' Lost reason is mandatory' },
        };
    };
    return ManufacturePage = _classThis;
})();
export { ManufacturePage };
