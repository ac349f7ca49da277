import { Component, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { FileList } from '@services/admin/uploads/file-list';

/** The packing lists that the factory has filed for a site. */
@Component({
  selector: 'page-packing-list',
  imports: [FilesPageComponent],
  template: `
    <app-files-page heading="Packing List" [customer]="param1().CUSTOMER_NAME" [list]="documents" />
  `,
})
export class PackingListPage {
  readonly param1 = input.required<SiteRecord>();
  /** A heading and the caller's name; neither makes a difference here. */
  readonly param2 = input<string>();
  readonly param3 = input<string>();

  protected readonly documents = new FileList({
    filter: () => ({
      BLOCK_ID: this.param1().SITE_ID,
      COMMENT_TITLE: 'PACKING_LIST_DOCUMENTS',
      COMMENT_BODY: 'PACKING_LIST',
    }),
    loader: 'Getting Documents..',
    failure: 'Document fetching failed !',
    needs: 'OK and SUCCESS',
  });
}
