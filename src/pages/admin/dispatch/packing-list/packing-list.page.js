import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { FileList } from '@services/admin/uploads/file-list';
/** The packing lists that the factory has filed for a site. */
let PackingListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-packing-list',
            imports: [FormPageComponent, UploadedFilesComponent],
            template: `
    <app-form-page heading="Packing List" [subheading]="param1().CUSTOMER_NAME ?? undefined">
      <app-uploaded-files [list]="documents" />
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PackingListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PackingListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** A heading and the caller's name; neither makes a difference here. */
        param2 = input();
        param3 = input();
        documents = new FileList({
            filter: () => ({
                BLOCK_ID: this.param1().SITE_ID,
                COMMENT_TITLE: 'PACKING_LIST_DOCUMENTS',
                COMMENT_BODY: 'PACKING_LIST',
            }),
            loader: 'Getting Documents..',
            failure: 'Document fetching failed !',
            needs: 'OK and SUCCESS',
        });
        ngOnInit() {
            void this.documents.load();
        }
    };
    return PackingListPage = _classThis;
})();
export { PackingListPage };
