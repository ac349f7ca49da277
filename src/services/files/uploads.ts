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
  /** Whether the file's location in the store begins with the user's id, and not with the day. */
  inUserFolder?: boolean;
  /** Gives the whole location in the store, if it isn't made of the day, site, name and time. */
  fileLoc?: (file: File) => string;
  /**
   * Gets each file that has arrived in the store, and may record it. The loader stays open meanwhile. If this
   * fails, the file counts as failed.
   */
  stored?: (file: StoredFile) => unknown;
  /** Uploads the failed files once more, when the user wants to try again. */
  again: (files: File[]) => Promise<unknown>;
  /** The form that the files belong to, which must not be submitted while `isWaiting` for them. */
  form?: DestroyRef;
}

/** For photos, which are sent as they came from the camera. */
export const AS_PHOTO = { shrink: false, inUserFolder: true };

/**
 * Uploads files to the file store. For a lead's lists of pictures use `LeadPictures`, and for its documents
 * `LeadDocuments`.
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
  /** Files that are in the store. If only their record has failed, the next try doesn't upload them again. */
  private readonly inStore = new WeakMap<File, StoredFile>();

  /** Whether a form has files that are being sent, or that the user still has to try again. */
  isWaiting(form: DestroyRef): boolean {
    return this.unsent.awaitedBy(form).length > 0;
  }

  /** The files for which a form is waiting, as needs of its step. */
  needsOf(form: DestroyRef): Needs {
    return Object.fromEntries(this.unsent.awaitedBy(form).map((name) => [`the upload of "${name}"`, false]));
  }

  /** Takes a photo, and gives it in a list, which is empty when the camera fails or the user leaves it. */
  async takePhoto(): Promise<File[]> {
    try {
      return [(await this.camera.takePhoto()).file];
    } catch (failure) {
      console.warn('No photo was taken', failure);
      return [];
    }
  }

  /**
   * Uploads files under the loader, a few at a time. Resolves once each is stored or has failed, with the
   * stored ones in the order of their arrival. One toast tells of all failures, and `UnsentFiles` keeps those
   * files. If the user has closed the `form` meanwhile, its files are given up.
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
    // The form no longer waits for a file that has arrived. A failed one counts as being sent until it can be
    // tried again.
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

  /** Shrinks a picture. An iPhone's photo is sent as it was taken if the browser can't draw its format. */
  private async shrunk(file: File): Promise<File> {
    try {
      return await this.pictures.compress(file);
    } catch (failure) {
      if (!/\.hei[cf]$/i.test(file.name)) throw failure;
      return file;
    }
  }
}
