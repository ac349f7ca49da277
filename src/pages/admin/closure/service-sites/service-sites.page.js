import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { STAGE_LIST } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';
let ServicesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-service-sites',
            imports: [StageListComponent],
            template: '<app-admin-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ServicesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ServicesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...STAGE_LIST,
            title: 'Services And Complaints',
            stage: 'COMPLAINTS',
            open: (navigation, param1) => navigation.push('ServicesandfeedbackPage', { param1 }),
            counts: false,
            keepsSearch: true,
            card: { ...STAGE_LIST.card, thirdCell: 'source', sqName: false },
            queriesFrom: 'ServicesPage',
        };
    };
    return ServicesPage = _classThis;
})();
export { ServicesPage };
