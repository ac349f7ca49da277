import { Component, input, signal } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { TypeChoiceComponent } from '@components/admin/uploads/type-choice.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { NeedsLineComponent } from '@components/ui/form/needs.directive';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { pendingKeys, siteFileComment } from '@services/admin/uploads/file-comment';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { DOCUMENT_WAYS, PHOTO } from '@services/admin/uploads/upload-settings';
import { ALL_DOCUMENTS, CLOSURE_DOCUMENT_TYPES, CLOSURE_DOCUMENTS } from '@services/records/closure/closure';
import { needsLine } from '@services/values/needs';

@Component({
  selector: 'page-siteclosureuploadform',
  imports: [
    FilesPageComponent,
    NeedsLineComponent,
    TypeChoiceComponent,
    UploadButtonComponent,
    UploadedFilesComponent,
  ],
  template: `
    <app-files-page heading="Upload Other Documents" [customer]="param1().CUSTOMER_NAME" [list]="files.list">
      <app-uploaded-files typeLabel="Type" typeField="COMMNENTED_DOCUMENT_TYPE" [list]="files.list" />
      <ng-container actions>
        @if (param3() !== 'TaskHistoryPage') {
          <app-type-choice [types]="types" [(value)]="docType" />
          <app-upload-button [primary]="true" [disabled]="!docType()" (picked)="files.add($event)" />
          <app-needs-line [text]="needsLine({ 'the type of the document': docType() })" />
        }
      </ng-container>
    </app-files-page>
  `,
})
export class SiteClosureUploadDocumentPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name. If it is "TaskHistoryPage", the documents can only be viewed. */
  readonly param3 = input<string>();

  protected readonly needsLine = needsLine;
  protected readonly types = CLOSURE_DOCUMENT_TYPES;
  protected readonly docType = signal('');
  protected readonly files = new SiteFiles({
    ways: { ...DOCUMENT_WAYS, camera: PHOTO },
    comment: () => {
      const [site, type] = [this.param1(), this.docType()];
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
}
