import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { SITE_WORK_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
let InstallationPhaseOneListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-installation-phase-one-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var InstallationPhaseOneListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            InstallationPhaseOneListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SITE_WORK_LIST,
            title: 'Installation-Phase 1',
            stage: 'INSTALLATION_PHASE_1',
            detail: 'InstallationStageDetailPage',
            queriesFrom: 'installationPhase1',
        };
    };
    return InstallationPhaseOneListPage = _classThis;
})();
export { InstallationPhaseOneListPage };
