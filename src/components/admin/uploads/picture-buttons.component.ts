import { Component, inject, input, output } from '@angular/core';
import { PictureSources } from '@services/admin/uploads/picture-sources';
import type { PickedFile } from '@services/admin/uploads/upload-settings';
import { isPlatformNative } from '@services/device/platform';
import type { PhotoOptions } from '@services/files/file.service';
import { IconComponent } from '../../ui/icon/icon.component';

/** "Camera" and "Gallery", for a footer. In a browser the gallery gives one picture at a time. */
@Component({
  selector: 'app-picture-buttons',
  imports: [IconComponent],
  template: `
    <button type="button" class="button" (click)="capturePhoto()"><app-icon name="camera" />Camera</button>
    <button type="button" class="button" (click)="selectPhotoGallery()">
      <app-icon name="gallery" />Gallery
    </button>
  `,
  styles: ':host { display: contents; }',
})
export class PictureButtonsComponent {
  readonly camera = input.required<PhotoOptions>();
  readonly picked = output<PickedFile[]>();

  private readonly sources = inject(PictureSources);

  protected async capturePhoto(): Promise<void> {
    this.picked.emit(await this.sources.takePicture(this.camera()));
  }

  protected async selectPhotoGallery(): Promise<void> {
    const picking = isPlatformNative
      ? this.sources.loadMultipleImageFromGallery()
      : this.sources.selectPhoto();
    this.picked.emit(await picking);
  }
}
