import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { STAGE_LIST } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';
/** The sites for which a misc order can be raised from the side menu: those in design. */
let MiscorderingPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-misc-order-sites',
            imports: [StageListComponent],
            template: '<app-admin-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscorderingPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscorderingPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...STAGE_LIST,
            title: 'Misc Ordering',
            stage: 'DESIGN',
            open: (navigation, param1) => navigation.push('MiscorderingdetailPage', { param1 }),
            counts: false,
            keepsSearch: true,
            card: { ...STAGE_LIST.card, sqName: false },
            queriesFrom: 'MiscorderingPage',
        };
    };
    return MiscorderingPage = _classThis;
})();
export { MiscorderingPage };
