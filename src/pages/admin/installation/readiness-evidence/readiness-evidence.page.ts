import { Component, inject, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { siteFileComment } from '@services/admin/uploads/file-comment';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { UNLOGGED_CAMERA_WAYS } from '@services/admin/uploads/upload-settings';
import { READINESS_EVIDENCE } from '@services/records/installation/site-readiness';
import { AdminUser } from '@services/session/admin-user';

/** The files that serve as evidence for the readiness form. Only a supervisor can add one. */
@Component({
  selector: 'page-sitereadinessform',
  imports: [FilesPageComponent, UploadButtonComponent],
  template: `
    <app-files-page heading="Site Readiness Evidence" [customer]="param1().CUSTOMER_NAME" [list]="files.list">
      @if (user.DESIGNATION() === 'SUPERVISOR') {
        <app-upload-button actions [primary]="true" (picked)="files.add($event)" />
      } @else {
        <p actions class="muted">The supervisor adds the evidence.</p>
      }
    </app-files-page>
  `,
})
export class SitereadinessformPage {
  readonly param1 = input.required<SiteRecord>();
  /** The site's project type. */
  readonly param2 = input.required<string>();

  protected readonly user = inject(AdminUser);
  protected readonly files = new SiteFiles({
    ways: UNLOGGED_CAMERA_WAYS,
    comment: () =>
      siteFileComment(this.param1(), {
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
}
