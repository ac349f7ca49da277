import { Component, inject, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { evidenceComment } from '@services/admin/misc-orders/misc-order-records';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { UNLOGGED_CAMERA_WAYS } from '@services/admin/uploads/upload-settings';
import { isEvidenceOf, MISC_EVIDENCE, type MiscOrderRow } from '@services/records/misc-orders/misc-order';
import { AdminUser } from '@services/session/admin-user';

/** The evidence of one misc order. Files can be added only while the order is referred back. */
@Component({
  selector: 'page-editmiscorderdetail',
  imports: [FilesPageComponent, UploadButtonComponent],
  template: `
    <app-files-page
      heading="Misc. Evidence Documents"
      [customer]="param1().CUSTOMER_NAME"
      [list]="files.list"
    >
      <ng-container actions>
        @if (param3() !== 'TaskHistoryPage') {
          @if (param2() === 'ILF_REFFERED_BACK') {
            <app-upload-button [primary]="true" (picked)="files.add($event)" />
          } @else {
            <p class="muted">Files can be added only while the factory has referred the order back.</p>
          }
        }
      </ng-container>
    </app-files-page>
  `,
})
export class EditMiscOrderDetailPage {
  readonly param1 = input.required<MiscOrderRow>();
  /** The order's status. */
  readonly param2 = input<string>();
  /** The name of the screen that opened the order. */
  readonly param3 = input<string>();

  private readonly user = inject(AdminUser);

  protected readonly files = new SiteFiles({
    ways: UNLOGGED_CAMERA_WAYS,
    comment: () =>
      evidenceComment(this.param1(), this.param1().MISC_ORDER_ID, {
        page: 'EditMiscOrderDetailPage',
        by: this.user.PCode(),
        tags: [MISC_EVIDENCE.COMMENT_TITLE],
      }),
    loader: 'Getting Documents..',
    filter: () => ({ BLOCK_ID: String(this.param1().SITE_ID), ...MISC_EVIDENCE }),
    keeps: (comment) => isEvidenceOf(comment, this.param1().MISC_ORDER_ID),
  });
}
