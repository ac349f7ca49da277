import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { ALL_DOCUMENTS, CLOSURE_DOCUMENT_TYPES, CLOSURE_DOCUMENTS } from '@services/records/closure/closure';
import { ClosureFilesComponent } from '../closure-files/closure-files.component';
/** The papers of a finished site, among them the files of its job completion form. */
let ClosureDocumentsPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-closure-documents',
            imports: [ClosureFilesComponent],
            template: `
    <app-closure-files
      [settings]="settings"
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [comingFrom]="comingFrom()"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ClosureDocumentsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ClosureDocumentsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        /** "HISTORY1" makes it read-only. */
        comingFrom = input();
        settings = {
            heading: 'Upload Other Documents',
            emptyText: 'No documents yet.',
            marks: CLOSURE_DOCUMENTS,
            types: CLOSURE_DOCUMENT_TYPES,
            firstKind: 'Document_Type_1',
            filter: () => ALL_DOCUMENTS,
            lastKey: (type) => ({ ID: type, TYPE: 'DOCUMENT_TYPE' }),
        };
    };
    return ClosureDocumentsPage = _classThis;
})();
export { ClosureDocumentsPage };
