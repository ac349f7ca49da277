import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { DocumentTileComponent } from '@components/documents/document-tile.component';
import { FileCardComponent } from '@components/documents/file-card.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { Toasts } from '@services/feedback/toasts';
import { UploadLog } from '@services/files/upload-log';
import { type StoredFile, type UploadOptions, Uploads } from '@services/files/uploads';
import { followWrites } from '@services/navigation/follow-writes';
import { PopoverService } from '@services/openers/popover.service';
import type { CommentRecord } from '@services/records/documents/comment';
import { Comments } from '@services/records/documents/comments';
import { READINESS_EVIDENCE } from '@services/records/installation/site-readiness';
import { SiteReadinessForms } from '@services/records/installation/site-readiness-forms';
import type { LeadInfo } from '@services/records/leads/lead';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { distinctStamp } from '@services/values/dates';
import { toldBy } from '@services/values/needs';

/** The pictures that prove that a site is ready. Each is filed as a comment on the lead. */
@Component({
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
      (photoWanted)="uploadFiles(uploads.takePhoto(), { inUserFolder: true })"
    >
      @if (imageArray.state() === 'failed') {
        <app-load-failed text="The pictures could not be loaded." [lookup]="imageArray" />
      } @else if (imageArray.shown()?.length) {
        <div class="tiles">
          @for (comment of imageArray.shown(); track $index; let position = $index) {
            @for (link of comment.COMMENT_DETAILS.ATTACHMENT_URL; track $index) {
              <app-document-tile
                [link]="link"
                [date]="comment.COMMENT_DETAILS.CREATE_TIMESTAMP"
                [isPicture]="true"
                (opened)="openImage(link, comment, position)"
              />
            }
          }
        </div>
      } @else {
        <p class="muted">{{ imageArray.shown() ? 'No pictures yet.' : 'Loading…' }}</p>
      }
    </app-file-card>
  `,
})
export class ReadinessEvidenceComponent implements OnInit {
  readonly siteId = input.required<string>();
  readonly lead = input.required<LeadInfo | undefined>();
  readonly projectType = input.required<string>();
  readonly mayChange = input.required<boolean>();

  private readonly forms = inject(SiteReadinessForms);
  private readonly log = inject(UploadLog);
  private readonly comments = inject(Comments);
  private readonly popovers = inject(PopoverService);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);

  protected readonly uploads = inject(Uploads);
  protected readonly imageArray = new Lookup<CommentRecord[]>();
  /** Whether there are any pictures, as a need of the form's step. */
  readonly hasAny = computed(() => toldBy(this.imageArray, !!this.imageArray.value()?.length));

  constructor() {
    followWrites(this.siteId, () => this.imageArray.retry());
  }

  ngOnInit(): void {
    void this.imageArray.load(() => this.forms.evidence(this.siteId(), this.projectType()));
  }

  protected async uploadFiles(
    files: File[] | Promise<File[]>,
    how: Pick<UploadOptions, 'shrink' | 'inUserFolder'>,
  ): Promise<void> {
    const lead = this.lead();
    if (!lead) return;
    const stored = (file: StoredFile) => this.postImage(lead, file);
    const again = (unsent: File[]) => this.uploadFiles(unsent, how);
    const options = { ...how, siteId: lead.SITE_ID, stored, again };
    const recorded = await this.uploads.uploadFiles(await files, options);
    if (recorded.length) this.toasts.showToast('Document Added Successfully.');
  }

  protected async openImage(link: string, comment: CommentRecord, position: number): Promise<void> {
    await this.popovers.openImageViewer({
      imgData: link,
      date: comment.COMMENT_DETAILS.UPDATE_TIMESTAMP,
      totalImgIndex: this.imageArray.shown()?.length ?? 0,
      selectedImgIndex: position + 1,
      eventType: 'site-readiness-image',
      readOnly: !this.mayChange(),
      remove: () => this.comments.deleteDocument(this.siteId(), comment),
    });
  }

  private async postImage(lead: LeadInfo, file: StoredFile): Promise<void> {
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
}
