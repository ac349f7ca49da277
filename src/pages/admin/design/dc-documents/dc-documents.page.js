import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { TypeChoiceComponent } from '@components/admin/uploads/type-choice.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { pendingKeys, siteFileComment } from '@services/admin/uploads/file-comment';
import { SiteFiles } from '@services/admin/uploads/site-files';
import { isOfType } from '@services/admin/uploads/uploaded-file';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { DOCUMENT_TYPES } from '@services/records/documents/document-comment';
import { AdminUser } from '@services/session/admin-user';
const TITLE = 'DC_DOCUMENTS';
const RORI = { value: 'RORI_DRAWING', label: 'RORI drawing' };
const OTHER = { value: 'OTHER_DOCUMENTS', label: 'Other Documents' };
const KIT = { value: 'MAIN_DESIGN_KIT_FILE', label: 'Main design kit file' };
const TABS = [KIT, RORI, { value: '3D_RENDERING', label: '3D rendering' }, OTHER];
let DcDocumentsPage = (() => {
    let _classDecorators = [Component({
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
        @if (isOther()) {
          <app-type-choice [types]="otherTypes" [(value)]="othersDocType" />
        }
        <app-upload-button [primary]="true" (picked)="files.add($event)" />
      </ng-container>
    </app-files-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcDocumentsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcDocumentsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name. The book-kitchen detail gives its own with a small b, and gets the RORI drawings alone. */
        param3 = input();
        /** Four history parts and a screen's name, which some callers pass and this screen doesn't need. */
        param4 = input();
        param5 = input();
        param6 = input();
        param7 = input();
        param8 = input();
        user = inject(AdminUser);
        notifications = inject(NotificationSender);
        isForRori = computed(() => this.param3() === 'bookkitchendetailPage');
        isSupervisor = computed(() => this.user.DESIGNATION() === 'SUPERVISOR');
        hasNotified = false;
        otherTypes = DOCUMENT_TYPES;
        tabs = computed(() => (this.isForRori() ? [RORI] : TABS));
        typeDoc = linkedSignal(() => (this.isForRori() ? RORI : KIT).value);
        isOther = computed(() => this.typeDoc() === OTHER.value);
        othersDocType = signal('ISM Copy');
        files = new SiteFiles({
            folder: () => monthFolder(this.param1().SITE_ID),
            comment: () => this.comment(),
            recorded: () => this.sendNotification(),
            loader: 'Getting Documents..',
            filter: () => ({ BLOCK_ID: this.param1().SITE_ID, COMMENT_TITLE: TITLE, COMMENT_BODY: this.typeDoc() }),
            keeps: (comment) => isOfType(comment, this.typeDoc()),
            heedsEmptyReply: true,
        });
        DocType(code) {
            this.typeDoc.set(code);
            void this.files.list.load();
        }
        comment() {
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
        /** The designer hears of a supervisor's drawings once on each visit of the screen, also when that fails. */
        async sendNotification() {
            if (!this.isForRori() || !this.isSupervisor() || this.hasNotified)
                return;
            this.hasNotified = true;
            await this.notifications.announce(this.param1(), {
                from: 'SUPERVISOR',
                to: 'DESIGNER',
                type: 'Focused',
                text: 'Supervisor has uploaded the RORI images',
            });
        }
    };
    return DcDocumentsPage = _classThis;
})();
export { DcDocumentsPage };
