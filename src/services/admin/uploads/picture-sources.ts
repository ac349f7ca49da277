import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { FileService, type PhotoOptions, type PickedPicture } from '../../files/file.service';
import { DOCUMENT_CAMERA, type FileSource, type PickedFile } from './upload-settings';

const MOST_PICTURES = 15;

async function picked(
  source: FileSource,
  picking: Promise<PickedPicture | PickedPicture[]>,
): Promise<PickedFile[]> {
  try {
    return [await picking].flat().map(({ file }) => ({ file, source }));
  } catch (failure) {
    console.warn('No picture was picked', failure);
    return [];
  }
}

/** Gets pictures from the camera or the photo library. Gives none if that fails or the user cancels. */
@Injectable({ providedIn: 'root' })
export class PictureSources {
  static readonly isOfEachView = true;

  private readonly device = inject(FileService);
  private readonly dialogs = inject(Dialogs);

  async showPopup(): Promise<PickedFile[]> {
    const source = await this.dialogs.open<FileSource>({
      title: 'Select Image source',
      buttons: [
        { text: 'Load from library', result: 'library', primary: true },
        { text: 'Use Camera', result: 'camera' },
        { text: 'Cancel' },
      ],
    });
    if (!source) return [];
    return source === 'camera' ? this.takePicture(DOCUMENT_CAMERA) : this.loadMultipleImageFromGallery();
  }

  takePicture(options: PhotoOptions): Promise<PickedFile[]> {
    return picked('camera', this.device.takePhoto(options));
  }

  loadMultipleImageFromGallery(): Promise<PickedFile[]> {
    return picked('library', this.device.choosePhotos(MOST_PICTURES, { quality: 100 }));
  }

  /** Picks one picture from the library, which is then named and logged like one from the camera. */
  selectPhoto(): Promise<PickedFile[]> {
    return picked('camera', this.device.choosePhoto());
  }
}
