import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { LEAD_LIST } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';
/** Every lead, where the home list has only the newest. */
let AllLeadsPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-all-leads',
            imports: [StageListComponent],
            template: '<app-admin-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AllLeadsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AllLeadsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...LEAD_LIST,
            searchHint: '',
            back: { opens: 'LeadcapturePage' },
        };
    };
    return AllLeadsPage = _classThis;
})();
export { AllLeadsPage };
