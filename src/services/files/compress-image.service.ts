import { Injectable } from '@angular/core';
import { distinctMoment, today, writeDate } from '../values/dates';

const LONGEST_SIDE = 512;
const MEBIBYTE = 1024 * 1024;

export function shrunkSize(width: number, height: number): { width: number; height: number } {
  const longest = Math.max(width, height, LONGEST_SIDE);
  const scaled = (side: number) => Math.max(1, Math.trunc((side * LONGEST_SIDE) / longest));
  return { width: scaled(width), height: scaled(height) };
}

/** The quality for a file of this size: above 1 MiB, the larger the file, the lower. Below that always 0.2, on purpose. */
export const qualityFor = (bytes: number) => (bytes > MEBIBYTE ? MEBIBYTE / bytes : 0.2);

/** "1042-IMG_7-05-03-2024 140709": a lead's file in the store and in captions. No two get the same second. */
export function stampedName(siteId: string, fileName: string, now = distinctMoment()): string {
  return `${siteId}-${fileName.split('.')[0]}-${writeDate(now, 'dd-MM-yyyy HHmmss')}`;
}

@Injectable({ providedIn: 'root' })
export class CompressImageService {
  /** Rejects when the file can't be read as a picture. */
  compress(file: File): Promise<File> {
    return this.redraw(file, shrunkSize, file.type || 'image/jpeg', qualityFor(file.size));
  }

  /** Draws a picture anew, upright, in the size that `fit` makes of its own. Rejects as `compress` does. */
  async redraw(file: File, fit: typeof shrunkSize, type: string, quality: number): Promise<File> {
    const picture = await this.createImage(file);
    const canvas = Object.assign(document.createElement('canvas'), fit(picture.width, picture.height));
    const context = canvas.getContext('2d');
    if (context && type === 'image/jpeg') {
      // Without this, transparent parts would turn black.
      context.fillStyle = 'white';
      context.fillRect(0, 0, canvas.width, canvas.height);
    }
    context?.drawImage(picture, 0, 0, canvas.width, canvas.height);
    const bytes = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, quality));
    if (!bytes) throw new Error('The picture could not be encoded');
    return new File([bytes], file.name, { type: bytes.type });
  }

  /** With a user id, the file is kept in that user's folder. */
  createFormData(file: File, siteId: string, userId?: string): FormData {
    const location = `${today()}/${stampedName(siteId, file.name)}`;
    const form = new FormData();
    form.append('fileContainer', 'roderero');
    form.append('fileLoc', userId ? `${userId}/${location}` : location);
    form.append('fileData', file, file.name);
    return form;
  }

  private createImage(file: File): Promise<HTMLImageElement> {
    const picture = new Image();
    // Not `decode()`: it gives up when several large photos are decoded at once.
    const loaded = new Promise<HTMLImageElement>((resolve, reject) => {
      picture.onload = () => resolve(picture);
      picture.onerror = () => reject(new Error('The file is no picture'));
    });
    picture.src = URL.createObjectURL(file);
    return loaded.finally(() => URL.revokeObjectURL(picture.src));
  }
}
