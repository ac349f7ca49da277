import { computed, DestroyRef, inject, signal } from '@angular/core';
import type { Owner } from '@components/carpenters/carpenter-tabs';
import { DevicePosition } from '@services/device/device-position';
import { Toasts } from '@services/feedback/toasts';
import { distinctName } from '@services/files/file-names';
import { UploadLog } from '@services/files/upload-log';
import { type StoredFile, Uploads } from '@services/files/uploads';
import type { CarpenterId, IdProofImage, NewCarpenter } from '@services/records/carpenters/carpenter';
import type { CommentRecord } from '@services/records/documents/comment';
import { Comments } from '@services/records/documents/comments';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { UserService } from '@services/session/user.service';
import { distinctStamp, today, writeDate } from '@services/values/dates';
import type { Needs } from '@services/values/needs';

const PROOF = 'CarpenterIdProofDetail';

/**
 * The ID proofs of a new carpenter and his helper. They are uploaded when they are chosen, and filed once the
 * carpenter has an id.
 */
export class ProofUploads {
  private readonly uploads = inject(Uploads);
  private readonly log = inject(UploadLog);
  private readonly comments = inject(Comments);
  private readonly position = inject(DevicePosition);
  private readonly toasts = inject(Toasts);
  private readonly life = inject(DestroyRef);
  private readonly userId = inject(UserService).USERNAME;

  /** Whether a proof is being uploaded, or must be tried again. The carpenter can't be saved then. */
  readonly areWaiting = computed(() => this.uploads.isWaiting(this.life));
  readonly lists = signal<Record<Owner, IdProofImage[]>>({ carpenter: [], helper: [] });
  readonly haveArrived = computed(() => Object.values(this.lists()).some(({ length }) => length));

  /** What "Next" and "Submit" need of an owner's proofs. */
  needsFor(owner: Owner): Needs {
    return { 'ID proof': this.lists()[owner].length, ...this.uploads.needsOf(this.life) };
  }

  async uploadFiles(files: File[], owner: Owner): Promise<void> {
    const stored = await this.uploads.uploadFiles(files, {
      siteId: '',
      fileLoc: ({ name }) => `${this.userId()}/${today()}/${distinctName(name)}`,
      again: (unsent) => this.uploadFiles(unsent, owner),
      form: this.life,
      stored: (file) => this.postImage(file, owner),
    });
    if (stored.some(({ position }) => position === files.length))
      this.toasts.showToast('Document Added Successfully.');
  }

  async takePhoto(owner: Owner): Promise<void> {
    await this.uploadFiles(await this.uploads.takePhoto(), owner);
  }

  delete(owner: Owner, position: number): void {
    this.lists.update((lists) => ({ ...lists, [owner]: lists[owner].toSpliced(position, 1) }));
  }

  /** Files the proofs as comments. Nothing waits for that, since the carpenter is already saved. */
  frontLineCall(id: CarpenterId, { CARPENTER_IMAGES, HELPER_ASSIGNED }: NewCarpenter): void {
    const proofs = [...CARPENTER_IMAGES, ...HELPER_ASSIGNED.flatMap((helper) => helper.HELPER_IMAGE ?? [])];
    for (const { ASSET_URL } of proofs) {
      this.comments
        .add(this.commentOf(String(id), ASSET_URL))
        .catch((failure: unknown) =>
          this.toasts.showFailure(failure, 'Saved, but an id proof could not be filed.'),
        );
    }
  }

  private postImage(file: StoredFile, owner: Owner): void {
    const proof = {
      UPLOADED_DATE: writeDate(new Date(), "yyyy-MM-dd '|' HH:mm a"),
      ASSET_URL: file.assetUrl,
    };
    this.lists.update((lists) => ({ ...lists, [owner]: [...lists[owner], proof] }));
    this.log.vazuzIruzoz(file);
  }

  private commentOf(id: string, link: string): CommentRecord {
    const [userId, now] = [this.userId(), distinctStamp()];
    return {
      COMMENT_DETAILS: {
        APP_ID: ApiEndpoints.appName,
        APP_VERSION: ApiEndpoints.appVersion,
        ATTACHMENT_URL: [link],
        BLOCK_ID: id,
        COMMENT_BODY: PROOF,
        COMMENT_ID: '1',
        COMMENT_TAG: [`#${id}`, `#${userId}`, `#${PROOF}`],
        COMMENT_TITLE: 'ID_UPLOAD_DOCUMENTS',
        COMMENT_TYPE: 'ID_PROOF',
        COMMNENTED_BY: userId,
        CREATE_TIMESTAMP: now,
        UPDATE_TIMESTAMP: now,
        KEYS: [
          { ID: id, TYPE: 'CARPENTER_ID' },
          { ID: userId, TYPE: 'UPLOADED_BY' },
          { ID: 'Pending', TYPE: 'STATUS' },
        ],
        // Unlike in other comments, there is no comma between latitude and longitude.
        LOCATION: this.position.currentLatitude + this.position.currentLongitude,
        PEOPLE_TAG: [userId, id, PROOF],
        PAGE_TITLE: 'IdProofUploadPage',
        WEB_URL: '',
      },
    };
  }
}
