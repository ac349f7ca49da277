import { inject, Injectable } from '@angular/core';
import { isPlatformNative } from '../device/platform';
import { Loader } from '../feedback/loader';
import { NewVersion } from '../feedback/new-version';
import { Turns } from '../values/turns';
import { CompressImageService } from './compress-image.service';
import { plainNameOf } from './file-names';

export interface PickedPicture {
  file: File;
  imgBlob: Blob;
}

/** The camera or the photo library failed, or the user left it. */
class PictureFailure extends Error {
  constructor(
    message: 'error_in_taking_photo' | 'error_in_choosing_file',
    readonly error: unknown,
  ) {
    super(message);
  }
}

interface PictureOptions {
  /** Up to 100. */
  quality?: number;
  /** The most pixels in width and in height. */
  size?: number;
}

export interface PhotoOptions extends PictureOptions {
  format?: 'JPEG' | 'PNG';
  /** The photo is turned upright, unless this is false. */
  correctOrientation?: boolean;
}

const QUALITY = 50;
const LIBRARY_SIZE = 600;

const scaled = (quality: number, size?: number) => ({ quality, targetWidth: size, targetHeight: size });

/** Pixels: an iPhone draws no larger canvas. */
const LARGEST_AREA = 4096 ** 2;
/** Bytes. A picture up to this size needs no shrinking. */
const SMALL = 100_000;
const READABLE = ['image/jpeg', 'image/png'];
const ENDINGS = { JPEG: '.jpg', PNG: '.png' };

const within = (size: number) => (width: number, height: number) => {
  const factor = Math.min(1, size / Math.max(width, height), Math.sqrt(LARGEST_AREA / (width * height)));
  const side = (pixels: number) => Math.max(1, Math.trunc(pixels * factor));
  return { width: side(width), height: side(height) };
};

/** The device's camera and photo library. In a browser both are its file chooser. */
@Injectable({ providedIn: 'root' })
export class FileService {
  private readonly newVersion = inject(NewVersion);
  private readonly pictures = inject(CompressImageService);
  private readonly loader = inject(Loader);
  private readonly turns = new Turns();

  async takePhoto(how: PhotoOptions = {}): Promise<PickedPicture> {
    const { quality = QUALITY, size, format = 'JPEG', ...more } = how;
    try {
      const { Camera, EncodingType } = await this.plugin();
      const options = {
        ...scaled(quality, size),
        ...more,
        encodingType: EncodingType[format],
        // The photo also goes into the device's album: if the phone ends the app, photos that could not be
        // sent are lost there.
        saveToGallery: true,
        webUseInput: true,
      };
      return await this.fitted((await Camera.takePhoto(options)).webPath, how);
    } catch (error) {
      throw new PictureFailure('error_in_taking_photo', error);
    }
  }

  async choosePhoto(): Promise<PickedPicture> {
    try {
      const { Camera } = await this.plugin();
      const { results } = await Camera.chooseFromGallery(scaled(QUALITY, LIBRARY_SIZE));
      return await this.resolveUrl(results[0]?.webPath);
    } catch (error) {
      throw new PictureFailure('error_in_choosing_file', error);
    }
  }

  /** Lets the user choose up to `limit` pictures. One that can't be read is left out. */
  async choosePhotos(limit: number, how: PictureOptions = {}): Promise<PickedPicture[]> {
    const { quality = QUALITY, size = LIBRARY_SIZE } = how;
    try {
      const { Camera } = await this.plugin();
      const options = { ...scaled(quality, size), allowMultipleSelection: true, limit };
      const { results } = await Camera.chooseFromGallery(options);
      // Browsers and older versions of Android ignore the limit.
      const read = await Promise.allSettled(
        results.slice(0, limit).map(({ webPath }) => this.fitted(webPath, { quality, size })),
      );
      return read.flatMap((picture) => (picture.status === 'fulfilled' ? [picture.value] : []));
    } catch (error) {
      throw new PictureFailure('error_in_choosing_file', error);
    }
  }

  /**
   * Scales a picture down, and makes it readable everywhere. The phones' plugin scales only a thumbnail: the
   * picture itself can have many megabytes, or a format that few programs read.
   */
  private async fitted(link: string | undefined, how: PhotoOptions): Promise<PickedPicture> {
    const picked = await this.resolveUrl(link);
    const { quality = QUALITY, size = Infinity, format = 'JPEG' } = how;
    const { name, type, size: bytes } = picked.file;
    if (!isPlatformNative || (bytes <= SMALL && READABLE.includes(type))) return picked;
    const drawing = () =>
      this.pictures.redraw(picked.file, within(size), `image/${format.toLowerCase()}`, quality / 100);
    try {
      // One at a time, since each needs some hundred megabytes while it is drawn.
      const drawn = await this.loader.during(this.turns.take(drawing));
      const file = new File([drawn], name.replace(/(\.\w+)?$/, ENDINGS[format]), { type: drawn.type });
      return { file, imgBlob: this.readFile(file) };
    } catch (failure) {
      console.warn('A picture goes as it was taken', failure);
      return picked;
    }
  }

  private plugin() {
    return import('@capacitor/camera').catch(async (failure: unknown) => {
      await this.newVersion.tellOr('The camera could not be loaded. Please check your connection.', failure);
      throw failure;
    });
  }

  async resolveUrl(link: string | undefined): Promise<PickedPicture> {
    const response = link ? await fetch(link) : undefined;
    if (!link || !response?.ok) throw new Error('The picture could not be read');
    const bytes = await response.blob();
    let name = plainNameOf(link);
    // In a browser, the link names no file, and keeps the picture in memory until it is revoked.
    if (link.startsWith('blob:')) {
      URL.revokeObjectURL(link);
      name = bytes.type === 'image/png' ? 'photo.png' : 'photo.jpg';
    }
    const file = new File([bytes], name, { type: bytes.type });
    return { file, imgBlob: this.readFile(file) };
  }

  readFile(file: File): Blob {
    return file.slice(0, file.size, file.type);
  }
}
