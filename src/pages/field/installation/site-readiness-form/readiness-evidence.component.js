import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { DocumentTileComponent } from '@components/documents/document-tile.component';
import { FileCardComponent } from '@components/documents/file-card.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { Toasts } from '@services/feedback/toasts';
import { UploadLog } from '@services/files/upload-log';
import { AS_PHOTO, Uploads } from '@services/files/uploads';
import { PopoverService } from '@services/navigation/popover.service';
import { Comments } from '@services/records/documents/comments';
import { READINESS_EVIDENCE } from '@services/records/installation/site-readiness';
import { SiteReadinessForms } from '@services/records/installation/site-readiness-forms';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { distinctStamp } from '@services/values/dates';
/** The pictures that show a site to be ready. Each is a comment on the lead. */
let ReadinessEvidenceComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-readiness-evidence',
            imports: [DocumentTileComponent, FileCardComponent, LoadFailedComponent],
            template: `
    <app-file-card
      heading="Upload Site Readiness Evidence"
      inputId="site-readiness-evidence"
      [required]="true"
      [takesPictures]="true"
      [adding]="mayChange() ? 'offered' : 'hidden'"
      (chosen)="uploadFiles($event, { shrink: true })"
      (photoWanted)="takePhoto()"
    >
      @if (imageArray.state() === 'failed') {
        <app-load-failed
          text="The pictures could not be loaded."
          [inline]="true"
          (retry)="imageArray.retry()"
        />
      } @else if (hasAny()) {
        <div class="tiles">
          @for (comment of imageArray.value(); track $index; let position = $index) {
            @for (link of comment.COMMENT_DETAILS.ATTACHMENT_URL; track $index) {
              <app-document-tile
                [link]="link"
                [date]="comment.COMMENT_DETAILS.CREATE_TIMESTAMP"
                (opened)="openImage(link, comment, position)"
              />
            }
          }
        </div>
      } @else {
        <p class="muted">{{ imageArray.value() ? 'No pictures yet.' : 'Loading…' }}</p>
      }
    </app-file-card>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ReadinessEvidenceComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ReadinessEvidenceComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        siteId = input.required();
        lead = input.required();
        projectType = input.required();
        mayChange = input.required();
        forms = inject(SiteReadinessForms);
        uploads = inject(Uploads);
        log = inject(UploadLog);
        comments = inject(Comments);
        popovers = inject(PopoverService);
        toasts = inject(Toasts);
        user = inject(UserService);
        imageArray = new Lookup();
        hasAny = computed(() => !!this.imageArray.value()?.length);
        ngOnInit() {
            void this.getImgList();
        }
        async takePhoto() {
            await this.uploadFiles(await this.uploads.takePhoto(), AS_PHOTO);
        }
        async uploadFiles(files, how) {
            const lead = this.lead();
            if (!lead)
                return;
            const stored = (file) => this.postImage(lead, file);
            const again = (unsent) => this.uploadFiles(unsent, how);
            const recorded = await this.uploads.uploadFiles(files, { ...how, siteId: lead.SITE_ID, stored, again });
            if (!recorded.length)
                return;
            this.toasts.showToast('Document Added Successfully.');
            await this.getImgList();
        }
        async openImage(link, comment, position) {
            const { from } = await this.popovers.openImageViewer({
                userId: this.user.USERNAME(),
                dealerCode: this.lead()?.AGENT_CODE ?? '',
                siteId: this.siteId(),
                imgData: link,
                imgArray: comment,
                totalImgIndex: this.imageArray.value()?.length ?? 0,
                selectedImgIndex: position + 1,
                eventType: 'site-readiness-image',
                readOnly: !this.mayChange(),
            });
            if (from !== 'backdrop')
                await this.getImgList();
        }
        getImgList() {
            return this.imageArray.load(() => this.forms.evidence(this.siteId(), this.projectType()));
        }
        async postImage(lead, file) {
            const comment = this.comments.newDocument(lead, {
                ...READINESS_EVIDENCE,
                body: this.projectType(),
                link: file.assetUrl,
                stamp: distinctStamp(),
                more: { COMMNENTED_BY_DESIGNATION: this.user.DESIGNATION() },
            });
            await this.comments.add(comment);
            this.log.vazuzIruzoz(file, file.assetUrl);
        }
    };
    return ReadinessEvidenceComponent = _classThis;
})();
export { ReadinessEvidenceComponent };
