import { computed, inject } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { AS_PHOTO, type StoredFile, type UploadOptions, Uploads } from '@services/files/uploads';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { CommentRecord } from '@services/records/documents/comment';
import { Comments } from '@services/records/documents/comments';
import type { LeadInfo } from '@services/records/leads/lead';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { backEndDate } from '@services/values/dates';

const DRAWING = { COMMENT_TITLE: 'DC_DOCUMENTS', COMMENT_BODY: 'RORI_DRAWING' };

const lastStamp = (rows: readonly CommentRecord[]) => rows.at(-1)?.COMMENT_DETAILS.UPDATE_TIMESTAMP ?? '';

/** The supervisor's pictures of the site check, each filed as a comment. They are the proof of the visit. */
export class RoriDrawings {
  private readonly comments = inject(Comments);
  private readonly uploads = inject(Uploads);
  private readonly http = inject(HttpHelper);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);

  readonly imageArray = new Lookup<CommentRecord[]>();
  /** The day of the latest picture, or an empty text. */
  readonly ACTUAL_VISIT_DATE = computed(() =>
    backEndDate(this.imageArray.shown()?.at(-1)?.COMMENT_DETAILS.UPDATE_TIMESTAMP),
  );

  constructor(private readonly leadId: () => string) {
    onScreenEnter(() => this.getImageComments());
    followWrites(leadId, () => this.getImageComments());
  }

  async getImageComments(): Promise<void> {
    const filedBy = (COMMNENTED_BY_DESIGNATION: string) =>
      this.comments.findComments({ BLOCK_ID: this.leadId(), ...DRAWING, COMMNENTED_BY_DESIGNATION });
    await this.imageArray.renew(async () => {
      const lists = await Promise.all(SUPERVISORS.map(filedBy));
      return lists.sort((one, other) => lastStamp(one).localeCompare(lastStamp(other))).flat();
    });
  }

  async takePhoto(lead: LeadInfo): Promise<void> {
    await this.uploadFiles(lead, await this.uploads.takePhoto(), AS_PHOTO);
  }

  async uploadFiles(
    lead: LeadInfo,
    files: File[],
    how: Pick<UploadOptions, 'shrink' | 'inUserFolder'> = { shrink: true },
  ): Promise<void> {
    // Whether the upload is over. A picture that is found to be stored only after that triggers a push of its
    // own, unless the user has sent it again before.
    let isLate = false;
    const whenStored = () => {
      if (isLate) this.updatePush();
      // One push is enough for all pictures of the upload.
      isLate = false;
    };
    const stored = (file: StoredFile) => this.postImage(lead, file, whenStored);
    const again = (unsent: File[]) => {
      isLate = false;
      return this.uploadFiles(lead, unsent, how);
    };
    const recorded = await this.uploads.uploadFiles(files, { siteId: lead.SITE_ID, ...how, stored, again });
    isLate = true;
    if (!recorded.length) return;
    this.toasts.showToast('Document Added Successfully.');
    this.updatePush();
  }

  private postImage(lead: LeadInfo, { assetUrl }: StoredFile, whenStored: () => unknown): Promise<unknown> {
    const comment = this.comments.newComment(lead, {
      title: DRAWING.COMMENT_TITLE,
      body: DRAWING.COMMENT_BODY,
      page: 'DesigndetailviewPage',
      links: [assetUrl],
      tags: ['#RORI_DRAWING'],
      keys: [
        { ID: lead.OWNER ?? '', TYPE: 'UPLOADED_BY' },
        { ID: 'PENDING', TYPE: 'STATUS' },
      ],
      more: {
        COMMNENTED_BY_DESIGNATION: this.user.DESIGNATION(),
        COMMENTED_BY_USER: undefined,
      },
    });
    return this.comments.add(comment, { whenStored });
  }

  private updatePush(): void {
    this.http
      .getMethod(ApiEndpoints.updatePushNotification(this.leadId()))
      .catch((failure: unknown) => console.warn('No push was triggered', failure));
  }
}
