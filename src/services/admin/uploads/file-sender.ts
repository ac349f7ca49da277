import { inject } from '@angular/core';
import type { Dialog } from '../../feedback/dialog';
import { Dialogs } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { HttpHelper } from '../../requests/http-helper';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { linkOf } from '../../requests/replies';
import { RequestFailure } from '../../requests/send';
import { distinctStamp } from '../../values/dates';
import { Turns } from '../../values/turns';
import { UnsentFiles } from '../../views/unsent-files';
import { Queues } from '../../writes/queues';
import { ErrorPanel } from '../requests/error-panel';
import { olderRequest } from '../requests/older-request';
import {
  ATTEMPTS,
  type FileNames,
  GIVING_UP,
  LARGE_FILE,
  mayBeRetried,
  namesOf,
  retryQuestion,
  sizeWarning,
  uploadLogRecord,
} from './upload-rules';
import { DOCUMENT_WAYS, type PickedFile, type UploadSettings, type UploadWay } from './upload-settings';

export interface SentFile {
  link: string;
  way: UploadWay;
}

/**
 * How an upload has ended: with the stored file, as "failed" after the user has been told, or with nothing if
 * the user has decided not to send the file.
 */
type Outcome = SentFile | 'failed' | undefined;

interface Parcel extends FileNames {
  file: File;
  folder: string;
  /** The stored name with a time stamp, which tells the file from others of the same name in the folder. */
  place: string;
  way: UploadWay;
  end: (outcome: Outcome) => void;
}

const factsOf = ({ storedName, way, file }: Parcel) => ({
  storedName,
  unnamed: way.unnamed,
  bytes: file.size,
});

/**
 * Uploads the files of one screen. It warns before large ones, makes up to three attempts, and logs each.
 * Files that were picked together share a question. It doesn't record them: screens use it through
 * `SiteFiles` or `EvidenceSlots`, which do.
 */
export class FileSender {
  private readonly api = inject(LoginApiProvider);
  private readonly request = olderRequest();
  private readonly http = inject(HttpHelper);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly toasts = inject(Toasts);
  private readonly queues = inject(Queues);
  private readonly unsent = inject(UnsentFiles);
  /**
   * Asks one question after the other. Of two equal dialogs that open together only one would show, and the
   * files of the other would be dropped without a question.
   */
  private readonly questions = new Turns();
  private readonly underWay = new Map<Promise<unknown>, UploadWay>();
  /** The files in the store. If only a file's comment has failed, the next try doesn't upload it again. */
  private readonly inStore = new WeakMap<File, SentFile>();

  constructor(private readonly settings: UploadSettings) {}

  /** Starts to upload the files. Gives a promise for each, which never rejects. */
  send(files: readonly PickedFile[]): Promise<Outcome>[] {
    const parcels: Parcel[] = [];
    const outcomes = files.map(({ file, source }) => {
      const names = namesOf(file.name, source);
      return new Promise<Outcome>((end) =>
        parcels.push({
          ...names,
          file,
          end,
          place: `${names.storedName}_${distinctStamp()}`,
          way: (this.settings.ways ?? DOCUMENT_WAYS)[source],
          folder: this.settings.folder(source),
        }),
      );
    });
    void this.deliver(parcels);
    return outcomes;
  }

  tellSuccess({ way }: SentFile): void {
    this.toasts.showToast(way.toast);
  }

  /** Shows the loader of the running uploads again, since Back may have closed it. */
  showLoader(): void {
    for (const [attempt, way] of this.underWay) void this.loader.during(attempt, way.loader);
  }

  private async deliver(parcels: readonly Parcel[]): Promise<void> {
    let left = await this.withoutTooLarge(parcels);
    for (const [index, timeout] of ATTEMPTS.entries()) {
      const sending = left.map((parcel) => this.queues.upload(() => this.isSettled(parcel, timeout)));
      const settled = await Promise.all(sending);
      left = left.filter((_, position) => !settled[position]);
      if (!left.length) return;
      if (!(await this.ask(retryQuestion(left.map(factsOf), index + 1, timeout)))) break;
      if (index === ATTEMPTS.length - 1) await this.ask(GIVING_UP);
    }
    for (const { end } of left) end('failed');
  }

  private async withoutTooLarge(parcels: readonly Parcel[]): Promise<readonly Parcel[]> {
    const large = parcels.filter(({ file }) => file.size > LARGE_FILE && !this.inStore.has(file));
    if (!large.length || (await this.ask(sizeWarning(large.map(factsOf))))) return parcels;
    for (const { end } of large) end(undefined);
    return parcels.filter((parcel) => !large.includes(parcel));
  }

  /** Makes one attempt to upload a file. Gives false if another attempt may help. */
  private async isSettled(parcel: Parcel, timeout: number): Promise<boolean> {
    const { file, way, end } = parcel;
    const reply = this.inStore.has(file) ? undefined : await this.attempt(parcel, timeout);
    const link = linkOf(reply);
    if (link) this.inStore.set(this.unsent.inStore(file, link), { link, way });
    else if (mayBeRetried(reply)) return false;
    end(this.inStore.get(file) ?? this.tellFailure(way, reply));
    return true;
  }

  private async attempt(parcel: Parcel, timeout: number): Promise<unknown> {
    const { way, storedName } = parcel;
    const start = Date.now();
    const attempt = this.http.whileCurrent(this.upload(parcel, timeout));
    this.underWay.set(attempt, way);
    const reply = await this.loader.during(attempt, way.loader, timeout);
    this.underWay.delete(attempt);
    if (way.logApi) {
      const record = uploadLogRecord(way.logApi, storedName, reply, Date.now() - start);
      this.request(this.api.pushLog, record).catch(() => console.warn('An upload could not be logged'));
    }
    return reply;
  }

  private upload({ file, fullName, place, folder }: Parcel, timeout: number): Promise<unknown> {
    const { operation = 'uploadFile1' } = this.settings;
    return operation === 'uploadImg5'
      ? this.api.uploadImg5(undefined, file, file, place, folder, timeout)
      : this.api[operation](fullName, file, place, folder, timeout);
  }

  private tellFailure(way: UploadWay, reply: unknown): 'failed' {
    const failure = reply instanceof Error ? reply : new RequestFailure(200, 'Refused', reply);
    void this.errorPanel.show(failure, way.failureTitle);
    return 'failed';
  }

  private ask(dialog: Dialog<boolean>): Promise<boolean | undefined> {
    return this.questions.take(() => this.dialogs.open(dialog));
  }
}
