import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { siteFileComment } from '@services/admin/uploads/file-comment';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { UNLOGGED_CAMERA_WAYS } from '@services/admin/uploads/upload-settings';
import { READINESS_EVIDENCE } from '@services/records/installation/site-readiness';
import { AdminUser } from '@services/session/admin-user';
/** The evidence of the readiness form, not the form itself. Only a supervisor adds to it. */
let SitereadinessformPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-sitereadinessform',
            imports: [FilesPageComponent, UploadButtonComponent, UploadedFilesComponent],
            template: `
    <app-files-page heading="Site Readiness Evidence" [customer]="param1().CUSTOMER_NAME" [list]="files.list">
      <app-uploaded-files [list]="files.list" />
      <app-upload-button
        actions
        [primary]="true"
        [disabled]="user.DESIGNATION() !== 'SUPERVISOR'"
        (picked)="files.add($event)"
      />
    </app-files-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SitereadinessformPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SitereadinessformPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The site's project type. */
        param2 = input.required();
        user = inject(AdminUser);
        files = new SiteFiles({
            ways: UNLOGGED_CAMERA_WAYS,
            folder: () => monthFolder(this.param1().SITE_ID),
            comment: () => siteFileComment(this.param1(), {
                ...READINESS_EVIDENCE,
                body: this.param2(),
                by: this.user.PCode(),
            }),
            loader: 'Getting Documents..',
            filter: () => ({
                BLOCK_ID: this.param1().SITE_ID,
                COMMENT_TITLE: READINESS_EVIDENCE.title,
                COMMENT_BODY: this.param2(),
            }),
        });
    };
    return SitereadinessformPage = _classThis;
})();
export { SitereadinessformPage };
