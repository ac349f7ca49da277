import { computed, inject, signal } from '@angular/core';
import { DeskFiles, OTHER_DOCUMENTS } from '@components/desks/documents/desk-files';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { stampedName } from '@services/files/compress-image.service';
import { Uploads } from '@services/files/uploads';
import { followWrites } from '@services/navigation/follow-writes';
import { Desks } from '@services/records/desks/desks';
import type { OlDeskRow } from '@services/records/desks/ol-order';
import { appOf } from '@services/records/desks/ol-updates';
import { Comments } from '@services/records/documents/comments';
import { Lookup } from '@services/requests/lookup';
import { hasAnswered } from '@services/requests/send';
import { UserService } from '@services/session/user.service';
import { distinctStamp, today } from '@services/values/dates';

const TAG = '#SO_DOCUMENTS';

/** The sales-order documents of an order, which are filed among its "other documents". */
export class SoDocuments {
  private readonly files = inject(DeskFiles);
  private readonly uploads = inject(Uploads);
  private readonly comments = inject(Comments);
  private readonly desks = inject(Desks);
  private readonly user = inject(UserService);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly hasRecorded = signal(false);
  private readonly notified = new WeakMap<File, Promise<unknown>>();

  readonly lookup = new Lookup<boolean>();
  /** Whether there is an SO document. Undefined until it was looked up or a document was recorded. */
  readonly SoDocumentUploaded = computed(() => this.hasRecorded() || this.lookup.value());

  constructor(private readonly order: () => OlDeskRow) {
    followWrites(order, () => this.lookup.load(() => this.isOnRecord()));
  }

  async getSODocumentImg(): Promise<void> {
    await this.lookup.load(
      () => this.loader.during(this.isOnRecord()),
      (failure) => this.toasts.showFailure(failure),
    );
  }

  async uploadFiles(files: readonly File[]): Promise<void> {
    const siteId = this.order().SITE_ID;
    const recorded = await this.uploads.uploadFiles(files, {
      siteId,
      again: (unsent) => this.uploadFiles(unsent),
      fileLoc: ({ name }) => `${siteId}/${today()}/${stampedName(siteId, name)}`,
      stored: async ({ assetUrl, file }) => {
        const sms = this.notify(siteId, file);
        // If the document is found to be stored only later, its SMS is checked then: a refused one is sent
        // again. One without an answer may have gone out, so the user is only told.
        let [isLate, isRefused] = [false, false];
        sms.catch((failure: unknown) => (isRefused = hasAnswered(failure)));
        const whenStored = () =>
          isLate && this.toasts.tellUnlessNotified(isRefused ? this.notify(siteId, file) : sms);
        await this.postDocument(assetUrl, whenStored).finally(() => (isLate = true));
        this.hasRecorded.set(true);
        void this.toasts.tellUnlessNotified(sms);
      },
    });
    if (recorded.length) this.toasts.showToast('File Uploaded Successfully');
  }

  /** Sends one SMS for each file, however often its upload is tried. The caller tells a failure. */
  private notify(siteId: string, file: File): Promise<unknown> {
    const sms = this.notified.get(file) ?? this.desks.notifySMSCall(siteId);
    this.notified.set(file, sms);
    sms.catch(() => this.notified.delete(file));
    return sms;
  }

  private async isOnRecord(): Promise<boolean> {
    const documents = await this.files.getDocumentImg(this.order(), OTHER_DOCUMENTS);
    return documents.some(({ COMMENT_DETAILS }) => [COMMENT_DETAILS.COMMENT_TAG].flat().includes(TAG));
  }

  private postDocument(link: string, whenStored: () => unknown): Promise<unknown> {
    const order = this.order();
    const by = this.user.USERNAME();
    const stamp = distinctStamp();
    const document = this.comments.newComment(order, {
      title: OTHER_DOCUMENTS.COMMENT_TITLE,
      body: OTHER_DOCUMENTS.COMMENT_BODY,
      page: 'OL_PAGE',
      links: [link],
      by,
      keys: [
        { ID: order.OWNER ?? '', TYPE: 'UPLOADED_BY' },
        { ID: 'SO Document', TYPE: 'STATUS' },
      ],
      more: {
        ...appOf(order),
        COMMENT_TAG: ['#ORDER_LOGGING', '#KITCHEN', TAG],
        COMMENT_TYPE: 'OL_SCREENS',
        COMMENTED_BY_USER: undefined,
        CREATE_TIMESTAMP: stamp,
        UPDATE_TIMESTAMP: stamp,
        LOCATION: '',
        PEOPLE_TAG: [by, order.CUST_ID, order.CUSTOMER_NAME],
      },
    });
    return this.comments.add(document, { whenStored });
  }
}
