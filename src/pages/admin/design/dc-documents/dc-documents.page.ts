import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { TypeChoiceComponent } from '@components/admin/uploads/type-choice.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import type { HistoryPart } from '@services/admin/sites/site-history';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { type FileComment, pendingKeys, siteFileComment } from '@services/admin/uploads/file-comment';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { isOfType } from '@services/admin/uploads/uploaded-file';
import { DOCUMENT_TYPES } from '@services/records/documents/document-comment';
import { AdminUser } from '@services/session/admin-user';

const TITLE = 'DC_DOCUMENTS';

const RORI = { value: 'RORI_DRAWING', label: 'RORI drawing' };
const OTHER = { value: 'OTHER_DOCUMENTS', label: 'Other Documents' };
const KIT = { value: 'MAIN_DESIGN_KIT_FILE', label: 'Main design kit file' };
const TABS = [KIT, RORI, { value: '3D_RENDERING', label: '3D rendering' }, OTHER];

@Component({
  selector: 'page-dcdocuments',
  imports: [
    FilesPageComponent,
    TabBarComponent,
    TypeChoiceComponent,
    UploadButtonComponent,
    UploadedFilesComponent,
  ],
  template: `
    <app-files-page heading="Documents" [customer]="param1().CUSTOMER_NAME" [list]="files.list">
      <app-tab-bar class="bar wrapping" [tabs]="tabs()" [selected]="typeDoc()" (tapped)="DocType($event)" />
      <app-uploaded-files
        [list]="files.list"
        [typeField]="isOther() ? 'COMMNENTED_DOCUMENT_TYPE' : 'COMMENT_BODY'"
      />
      <ng-container actions>
        @if (param1().CURRENT_STAGE !== 'CLOSED') {
          @if (isOther()) {
            <app-type-choice [types]="otherTypes" [(value)]="othersDocType" />
          }
          <app-upload-button [primary]="true" (picked)="files.add($event)" />
        }
      </ng-container>
    </app-files-page>
  `,
})
export class DcDocumentsPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name. For "bookkitchendetailPage", with a small b, there are only the RORI drawings. */
  readonly param3 = input<string>();
  /** Four history parts and a screen's name, which some callers pass and this screen doesn't need. */
  readonly param4 = input<HistoryPart>();
  readonly param5 = input<HistoryPart>();
  readonly param6 = input<HistoryPart>();
  readonly param7 = input<HistoryPart>();
  readonly param8 = input<string>();

  private readonly user = inject(AdminUser);
  private readonly notifications = inject(NotificationSender);
  private readonly isForRori = computed(() => this.param3() === 'bookkitchendetailPage');
  private readonly isSupervisor = computed(() => this.user.DESIGNATION() === 'SUPERVISOR');
  private hasNotified = false;

  protected readonly otherTypes = DOCUMENT_TYPES;
  protected readonly tabs = computed(() => (this.isForRori() ? [RORI] : TABS));
  protected readonly typeDoc = linkedSignal(() => (this.isForRori() ? RORI : KIT).value);
  protected readonly isOther = computed(() => this.typeDoc() === OTHER.value);
  protected readonly othersDocType = signal('ISM Copy');
  protected readonly files = new SiteFiles({
    comment: () => this.comment(),
    whenStored: () => this.sendNotification(),
    loader: 'Getting Documents..',
    filter: () => ({ BLOCK_ID: this.param1().SITE_ID, COMMENT_TITLE: TITLE, COMMENT_BODY: this.typeDoc() }),
    keeps: (comment) => isOfType(comment, this.typeDoc()),
    heedsEmptyReply: true,
  });

  protected DocType(code: string): void {
    this.typeDoc.set(code);
    void this.files.list.load();
  }

  private comment(): FileComment {
    const site = this.param1();
    const comment = siteFileComment(site, {
      title: TITLE,
      body: this.typeDoc(),
      type: 'DESIGN',
      page: 'DesigndetailviewPage',
      by: this.isSupervisor() ? this.user.PCode() : this.user.USERID(),
      keys: { ...pendingKeys(site), ...(this.isOther() && { DOCUMENT_TYPE_OTHER: this.othersDocType() }) },
    });
    return { ...comment, COMMNENTED_BY_DESIGNATION: this.user.DESIGNATION() };
  }

  /** Tells the designer once that a supervisor has uploaded drawings, and doesn't try again if that fails. */
  private sendNotification(): void {
    if (!this.isForRori() || !this.isSupervisor() || this.hasNotified) return;
    this.hasNotified = true;
    void this.notifications.announce(this.param1(), {
      from: 'SUPERVISOR',
      to: 'DESIGNER',
      type: 'Focused',
      text: 'Supervisor has uploaded the RORI images',
    });
  }
}
