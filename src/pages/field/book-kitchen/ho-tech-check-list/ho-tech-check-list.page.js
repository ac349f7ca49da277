import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { SALES_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
let HoTechCheckListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-ho-tech-check-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HoTechCheckListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HoTechCheckListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SALES_LIST,
            title: 'Ho Tech Check',
            stage: 'HO_TECH_CHECK',
            detail: 'HoTechCheckDetailPage',
            fastTrackTag: '(Qnt)',
            whiteGroups: ['DESIGNER'],
            queriesFrom: 'hoTechCheck',
        };
    };
    return HoTechCheckListPage = _classThis;
})();
export { HoTechCheckListPage };
