import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { evidenceComment } from '@services/admin/misc-orders/misc-order-records';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { UNLOGGED_CAMERA_WAYS } from '@services/admin/uploads/upload-settings';
import { isEvidenceOf, MISC_EVIDENCE } from '@services/records/misc-orders/misc-order';
import { AdminUser } from '@services/session/admin-user';
/** The evidence of one misc order. Files can be added while the order stands referred back. */
let EditMiscOrderDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-editmiscorderdetail',
            imports: [FilesPageComponent, UploadButtonComponent, UploadedFilesComponent],
            template: `
    <app-files-page
      heading="Misc. Evidence Documents"
      [customer]="param1().CUSTOMER_NAME"
      [list]="files.list"
    >
      <app-uploaded-files [list]="files.list" />
      @if (param3() !== 'TaskHistoryPage') {
        <app-upload-button
          actions
          [primary]="true"
          [disabled]="param2() !== 'ILF_REFFERED_BACK'"
          (picked)="files.add($event)"
        />
      }
    </app-files-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var EditMiscOrderDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            EditMiscOrderDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The order's status. */
        param2 = input();
        /** The name of the screen that opened the order. */
        param3 = input();
        user = inject(AdminUser);
        files = new SiteFiles({
            ways: UNLOGGED_CAMERA_WAYS,
            folder: () => monthFolder(this.param1().SITE_ID),
            comment: () => evidenceComment(this.param1(), this.param1().MISC_ORDER_ID, {
                page: 'EditMiscOrderDetailPage',
                by: this.user.PCode(),
                tags: [MISC_EVIDENCE.COMMENT_TITLE],
            }),
            loader: 'Getting Documents..',
            filter: () => ({ BLOCK_ID: String(this.param1().SITE_ID), ...MISC_EVIDENCE }),
            keeps: (comment) => isEvidenceOf(comment, this.param1().MISC_ORDER_ID),
        });
    };
    return EditMiscOrderDetailPage = _classThis;
})();
export { EditMiscOrderDetailPage };
