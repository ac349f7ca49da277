import { Component, input, signal } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { pendingKeys, siteFileComment } from '@services/admin/uploads/file-comment';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { DOCUMENT_WAYS, PHOTO } from '@services/admin/uploads/upload-settings';
import { isOfType } from '@services/admin/uploads/uploaded-file';
import { ALL_IMAGES, CLOSURE_IMAGES } from '@services/records/closure/closure';

@Component({
  selector: 'page-siteclosureuploadimage',
  imports: [FilesPageComponent, TabBarComponent, UploadButtonComponent, UploadedFilesComponent],
  template: `
    <app-files-page heading="Upload Images" [customer]="param1().CUSTOMER_NAME" [list]="files.list">
      <app-tab-bar class="bar" [tabs]="tabs" [selected]="typeDoc()" (tapped)="DocType($event)" />
      <app-uploaded-files typeLabel="Type" typeField="COMMNENTED_DOCUMENT_TYPE" [list]="files.list" />
      @if (param3() !== 'TaskHistoryPage') {
        <app-upload-button actions [primary]="true" (picked)="files.add($event)" />
      }
    </app-files-page>
  `,
})
export class SiteClosureUploadImagePage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name. If it is "TaskHistoryPage", the images can only be viewed. */
  readonly param3 = input<string>();

  protected readonly tabs = [
    { value: 'INSIDE', label: 'Inside' },
    { value: 'OUTSIDE', label: 'Outside' },
    { value: 'WARRANTY_CARD', label: 'Warranty Card' },
  ];
  protected readonly typeDoc = signal('INSIDE');
  protected readonly files = new SiteFiles({
    ways: { ...DOCUMENT_WAYS, camera: { ...PHOTO, unnamed: 'same image' } },
    comment: () =>
      siteFileComment(this.param1(), {
        ...CLOSURE_IMAGES,
        body: this.typeDoc(),
        type: 'SITE_CLOSURE',
        by: this.param1().OWNER,
        // Despite its name, this key holds the type of the site.
        keys: { ...pendingKeys(this.param1()), IMAGE_TYPE: this.param1().SITE_TYPE },
      }),
    loader: 'Getting Images..',
    filter: () => ({ BLOCK_ID: this.param1().SITE_ID, ...ALL_IMAGES, COMMENT_BODY: this.typeDoc() }),
    keeps: (comment) => isOfType(comment, this.typeDoc()),
  });

  protected DocType(type: string): void {
    this.typeDoc.set(type);
    void this.files.list.load();
  }
}
