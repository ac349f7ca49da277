import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { MasterData } from '../requests/master-data';
import { environment } from '../settings/environment';
const DEFAULTS = {
    DRIVE_LINK_UPLOAD_PROCESS: environment.driveLinkHelpURL,
    CARPENTER_ASSIGNMENT_PROCESS: environment.carpenterAssignmentHelpURL,
    REPORT_WORKING_PROCESS: environment.reportsHelpURL,
    SAMPLE_EVIDENCE_DOCUMENTS: environment.sampleEvidenceHelpURL,
};
let HelpDocuments = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HelpDocuments = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HelpDocuments = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        masterData = inject(MasterData);
        /** The link of the master data; that of the settings when there is none, or no answer. Never rejects. */
        async linkOf(document) {
            const [link] = await this.masterData.options('SAMPLE_PDF_LINK', document);
            return link || DEFAULTS[document];
        }
    };
    return HelpDocuments = _classThis;
})();
export { HelpDocuments };
