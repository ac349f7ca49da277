import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { SALES_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
import { ADMINS, DESIGNERS, DNO_USERS, SUPERVISORS } from '@services/session/designations';
let ManufacturingListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-manufacturing-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ManufacturingListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ManufacturingListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SALES_LIST,
            title: 'Manufacturing',
            stage: 'ORDER_LOG',
            detail: 'ManufacturingDetailPage',
            sourceOfLeadFor: [...DESIGNERS, ...DNO_USERS, ...ADMINS],
            finishTypeFor: SUPERVISORS,
            fastTrackTag: '(Qnt)',
            heartFor: SUPERVISORS,
            lostFor: { card: { except: [...DNO_USERS, ...SUPERVISORS] }, table: [...DESIGNERS, ...ADMINS] },
            queriesFrom: 'manufacturing',
        };
    };
    return ManufacturingListPage = _classThis;
})();
export { ManufacturingListPage };
