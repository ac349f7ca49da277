import { Injectable } from '@angular/core';
import { fileNameOf } from './file-names';

export interface PickedPicture {
  file: File;
  imgBlob: Blob;
}

/** The camera or the photo library failed, or the user left it. */
export class PictureFailure extends Error {
  constructor(
    message: 'error_in_taking_photo' | 'error_in_choosing_file',
    readonly error: unknown,
  ) {
    super(message);
  }
}

const QUALITY = 50;
const LIBRARY_SIZE = 600;

/** The device's camera and photo library. In a browser both are its file chooser. */
@Injectable({ providedIn: 'root' })
export class FileService {
  async takePhoto(): Promise<PickedPicture> {
    try {
      const { Camera, EncodingType } = await import('@capacitor/camera');
      const options = { quality: QUALITY, encodingType: EncodingType.JPEG, webUseInput: true };
      return await this.resolveUrl((await Camera.takePhoto(options)).webPath);
    } catch (error) {
      throw new PictureFailure('error_in_taking_photo', error);
    }
  }

  async choosePhoto(): Promise<PickedPicture> {
    try {
      const { Camera } = await import('@capacitor/camera');
      const options = { quality: QUALITY, targetWidth: LIBRARY_SIZE, targetHeight: LIBRARY_SIZE };
      const { results } = await Camera.chooseFromGallery(options);
      return await this.resolveUrl(results[0]?.webPath);
    } catch (error) {
      throw new PictureFailure('error_in_choosing_file', error);
    }
  }

  async resolveUrl(link: string | undefined): Promise<PickedPicture> {
    const response = link ? await fetch(link) : undefined;
    if (!link || !response?.ok) throw new Error('The picture could not be read');
    const bytes = await response.blob();
    let name = fileNameOf(link);
    // A browser's link names no file, and keeps the picture in memory until it is given up.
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
