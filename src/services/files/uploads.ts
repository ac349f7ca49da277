import { inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { HttpHelper } from '../requests/http-helper';
import { UserService } from '../session/user.service';
import { CompressImageService } from './compress-image.service';
import { FileService } from './file.service';

export interface StoredFile {
  assetUrl: string;
  /** The name that it had on the device. */
  fileName: string;
}

export interface UploadOptions {
  siteId: string;
  shrink?: boolean;
  /** The store's location begins with the user id, not with the day. */
  inUserFolder?: boolean;
  /** Hears of each file as it arrives. The loader stays for what it returns. */
  stored?: (file: StoredFile) => unknown;
}

/** How photos go: as they came from the camera. */
export const AS_PHOTO = { shrink: false, inUserFolder: true };

/** The way of every file into the file store. */
@Injectable({ providedIn: 'root' })
export class Uploads {
  private readonly http = inject(HttpHelper);
  private readonly camera = inject(FileService);
  private readonly pictures = inject(CompressImageService);
  private readonly user = inject(UserService);
  private readonly loader = inject(Loader);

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
   * Sends the files side by side, under the loader. One that fails doesn't hold up the others: once each has
   * had its answer, this resolves with those that were stored, in the order of their arrival.
   */
  async uploadFiles(files: readonly File[], options: UploadOptions): Promise<StoredFile[]> {
    const arrived: StoredFile[] = [];
    const uploads = files.map(async (file) => {
      try {
        const stored = await this.upload(file, options);
        arrived.push(stored);
        await options.stored?.(stored);
      } catch (failure) {
        console.warn('A file could not be uploaded', failure);
      }
    });
    if (uploads.length) await this.loader.during(Promise.all(uploads));
    return arrived;
  }

  private async upload(file: File, { siteId, shrink, inUserFolder }: UploadOptions): Promise<StoredFile> {
    const sent = shrink ? await this.pictures.compress(file) : file;
    const form = this.pictures.createFormData(sent, siteId, inUserFolder ? this.user.USERNAME() : undefined);
    const reply = await this.http.postMethodImgUpload(form);
    if (reply?.status !== 'success' || !reply.assetUrl) throw new Error('The store did not take the file');
    return { assetUrl: reply.assetUrl, fileName: file.name };
  }
}
