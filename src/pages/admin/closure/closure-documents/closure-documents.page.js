import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, signal } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { TypeChoiceComponent } from '@components/admin/uploads/type-choice.component';
import { pendingKeys, siteFileComment } from '@services/admin/uploads/file-comment';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { DOCUMENT_WAYS, PHOTO } from '@services/admin/uploads/upload-settings';
import { ALL_DOCUMENTS, CLOSURE_DOCUMENT_TYPES, CLOSURE_DOCUMENTS } from '@services/records/closure/closure';
const NO_TYPE_CHOSEN = 'Document_Type_1';
let SiteClosureUploadDocumentPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-siteclosureuploadform',
            imports: [FilesPageComponent, TypeChoiceComponent, UploadButtonComponent, UploadedFilesComponent],
            template: `
    <app-files-page heading="Upload Other Documents" [customer]="param1().CUSTOMER_NAME" [list]="files.list">
      <app-uploaded-files typeLabel="Type" typeField="COMMNENTED_DOCUMENT_TYPE" [list]="files.list" />
      <ng-container actions>
        @if (param3() !== 'TaskHistoryPage') {
          <app-type-choice [types]="types" [(value)]="docType" />
          <app-upload-button [primary]="true" (picked)="files.add($event)" />
        }
      </ng-container>
    </app-files-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteClosureUploadDocumentPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteClosureUploadDocumentPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name. From the task history the screen only shows. */
        param3 = input();
        types = CLOSURE_DOCUMENT_TYPES;
        docType = signal('');
        files = new SiteFiles({
            ways: { ...DOCUMENT_WAYS, camera: PHOTO },
            folder: () => monthFolder(this.param1().SITE_ID),
            comment: () => {
                const [site, type] = [this.param1(), this.docType() || NO_TYPE_CHOSEN];
                return siteFileComment(site, {
                    ...CLOSURE_DOCUMENTS,
                    body: type,
                    type: 'SITE_CLOSURE',
                    by: site.OWNER,
                    keys: { ...pendingKeys(site), DOCUMENT_TYPE: type },
                });
            },
            loader: 'Getting Images..',
            filter: () => ({ BLOCK_ID: this.param1().SITE_ID, ...ALL_DOCUMENTS }),
        });
    };
    return SiteClosureUploadDocumentPage = _classThis;
})();
export { SiteClosureUploadDocumentPage };
