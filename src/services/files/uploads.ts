import { type DestroyRef, inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { describeFailure, linkOf, type UploadReply } from '../requests/replies';
import { UserService } from '../session/user.service';
import type { Needs } from '../values/needs';
import { UnsentFiles } from '../views/unsent-files';
import { Queues } from '../writes/queues';
import { CompressImageService } from './compress-image.service';
import { FileService } from './file.service';

export interface StoredFile {
  assetUrl: string;
  file: File;
  /** Its place in the batch, counted from 1. */
  position: number;
  /** What the store said, for the upload log. */
  reply: UploadReply;
}

export interface UploadOptions {
  siteId: string;
  shrink?: boolean;
  /** The store's location begins with the user id, not with the day. */
  inUserFolder?: boolean;
  /** The whole location in the store, where it isn't made of day, site, name and time. */
  fileLoc?: (file: File) => string;
  /** Hears of each file as it arrives, and may record it. The loader stays for that; if it fails, so has the file. */
  stored?: (file: StoredFile) => unknown;
  /** Begins anew with the files that failed, when the person wants to try again. */
  again: (files: File[]) => Promise<unknown>;
  /** The form that the files belong to, which must not be submitted while `isWaiting` for them. */
  form?: DestroyRef;
}

/** How photos go: as they came from the camera. */
export const AS_PHOTO = { shrink: false, inUserFolder: true };

/**
 * The way of every file into the file store. What is on a lead's own lists of pictures goes through `LeadPictures`, and
 * what is among its documents through `LeadDocuments`.
 */
@Injectable({ providedIn: 'root' })
export class Uploads {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly camera = inject(FileService);
  private readonly pictures = inject(CompressImageService);
  private readonly user = inject(UserService);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly unsent = inject(UnsentFiles);
  private readonly queues = inject(Queues);
  /** A file that only couldn't be recorded isn't sent again with the next try. */
  private readonly inStore = new WeakMap<File, StoredFile>();

  /** Whether a form has files that are on their way, or that have yet to be tried again. */
  isWaiting(form: DestroyRef): boolean {
    return this.unsent.awaitedBy(form).length > 0;
  }

  /** Those files among what the form's step needs. */
  needsOf(form: DestroyRef): Needs {
    return Object.fromEntries(this.unsent.awaitedBy(form).map((name) => [`the upload of "${name}"`, false]));
  }

  /** The photo as a batch, which is empty when the camera failed or was left. */
  async takePhoto(): Promise<File[]> {
    try {
      return [(await this.camera.takePhoto()).file];
    } catch (failure) {
      console.warn('No photo was taken', failure);
      return [];
    }
  }

  /**
   * Sends the files under the loader, a few at a time. One that fails doesn't hold up the others: once each has
   * had its answer, this resolves with those that were stored, in the order of their arrival.
   * Failures have been told by then, once for the batch, and `UnsentFiles` keeps the others. Files whose form was left
   * meanwhile are given up: none arrives, and nothing is told.
   */
  async uploadFiles(files: readonly File[], options: UploadOptions): Promise<StoredFile[]> {
    const { again, form } = options;
    const arrived: StoredFile[] = [];
    const failed: File[] = [];
    const failures: unknown[] = [];
    const uploads = files.map(async (file, index) => {
      try {
        const stored = await this.upload(file, index + 1, options);
        if (form?.destroyed) return true;
        await options.stored?.(stored);
        arrived.push(stored);
        return true;
      } catch (failure) {
        console.warn('A file could not be uploaded', failure);
        failed.push(file);
        if (!(failure instanceof AlreadyTold)) failures.push(failure);
        return false;
      }
    });
    const all = Promise.all(uploads);
    const settled = async (index: number) => (await uploads[index]) || (await all);
    // The form waits for none that has arrived. One that has failed counts until it can be tried again.
    files.forEach((file, index) => void this.unsent.during(settled(index), { files: [file], form }));
    if (uploads.length) await this.loader.during(all);
    if (form?.destroyed) return [];
    const share = files.length > 1 ? `${failed.length} of ${files.length} files could not be uploaded. ` : '';
    if (failures.length) this.toasts.showToast(share + describeFailure(failures[0]));
    if (failed.length) this.unsent.keep({ files: failed, again, form });
    return arrived;
  }

  private async upload(file: File, position: number, options: UploadOptions): Promise<StoredFile> {
    const { siteId, shrink, inUserFolder, fileLoc } = options;
    const before = this.inStore.get(file);
    if (before) return { ...before, position };
    const reply = await this.queues.upload(async () => {
      const sent = shrink ? await this.shrunk(file) : file;
      const form = this.pictures.createFormData(
        sent,
        siteId,
        inUserFolder ? this.user.USERNAME() : undefined,
      );
      if (fileLoc) form.set('fileLoc', fileLoc(file));
      return this.http.postMethodImgUpload(form);
    });
    const assetUrl = linkOf(reply);
    if (!reply || !assetUrl) throw new Error('The store did not take the file');
    const stored = { assetUrl, file, position, reply };
    this.inStore.set(file, stored);
    this.unsent.inStore(file, assetUrl);
    return stored;
  }

  /** An iPhone's photo goes as it was taken where the browser can't draw its format. */
  private async shrunk(file: File): Promise<File> {
    try {
      return await this.pictures.compress(file);
    } catch (failure) {
      if (!/\.hei[cf]$/i.test(file.name)) throw failure;
      return file;
    }
  }
}
