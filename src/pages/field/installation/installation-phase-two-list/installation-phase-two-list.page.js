import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { SITE_WORK_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
let InstallationPhaseTwoListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-installation-phase-two-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var InstallationPhaseTwoListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            InstallationPhaseTwoListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SITE_WORK_LIST,
            title: 'Installation-Phase 2',
            stage: 'INSTALLATION_PHASE_2',
            detail: 'InstallationStageDetailPage',
            queriesFrom: 'installationPhase2',
        };
    };
    return InstallationPhaseTwoListPage = _classThis;
})();
export { InstallationPhaseTwoListPage };
