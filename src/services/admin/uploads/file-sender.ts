import { inject } from '@angular/core';
import type { Dialog } from '../../feedback/dialog';
import { Dialogs } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { RequestFailure } from '../../requests/send';
import { AdminUser } from '../../session/admin-user';
import { distinctStamp } from '../../values/dates';
import { Turns } from '../../values/turns';
import { ErrorPanel } from '../requests/error-panel';
import { olderRequest } from '../requests/older-request';
import {
  ATTEMPTS,
  type FileNames,
  GIVING_UP,
  LARGE_FILE,
  linkOf,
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

interface Parcel extends FileNames {
  file: File;
  folder: string;
  /** The stored name, and what tells it from others of that name in the folder. */
  place: string;
  way: UploadWay;
}

/**
 * Takes one screen's files to the store: the warning for a large one, up to three attempts, and a log of each.
 * It records nothing. Screens use it through `SiteFiles` or `EvidenceSlots`.
 */
export class FileSender {
  private readonly api = inject(LoginApiProvider);
  private readonly request = olderRequest();
  private readonly user = inject(AdminUser);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly toasts = inject(Toasts);
  /** Of two equal dialogs that open together only one would show, and the other file would be dropped unasked. */
  private readonly questions = new Turns();
  private readonly underWay = new Map<Promise<unknown>, UploadWay>();

  constructor(private readonly settings: UploadSettings) {}

  /** Never rejects. Gives nothing for a file that was called off; of one that "failed" the person knows by then. */
  async send({ file, source }: PickedFile): Promise<SentFile | 'failed' | undefined> {
    const way = (this.settings.ways ?? DOCUMENT_WAYS)[source];
    const names = namesOf(file.name, source);
    const place = `${names.storedName}_${distinctStamp()}`;
    const parcel = { ...names, place, file, way, folder: this.settings.folder(source) };
    const facts = { storedName: parcel.storedName, unnamed: way.unnamed, bytes: file.size };
    if (file.size > LARGE_FILE && !(await this.ask(sizeWarning(facts)))) return undefined;

    for (const [index, timeout] of ATTEMPTS.entries()) {
      const reply = await this.attempt(parcel, timeout);
      const link = linkOf(reply);
      if (link) return { link, way };
      if (!mayBeRetried(reply)) return this.tellFailure(way, reply);
      if (!(await this.ask(retryQuestion(facts, index + 1, timeout)))) return 'failed';
    }
    await this.ask(GIVING_UP);
    return 'failed';
  }

  tellSuccess({ way }: SentFile): void {
    this.toasts.showToast(way.toast);
  }

  /** Brings back the loader of the attempts under way, which Back may have closed. */
  showLoader(): void {
    for (const [attempt, way] of this.underWay) void this.loader.during(attempt, way.loader);
  }

  private async attempt(parcel: Parcel, timeout: number): Promise<unknown> {
    const { way, storedName } = parcel;
    const start = Date.now();
    const attempt = this.user.whileSignedIn(this.upload(parcel, timeout));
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
