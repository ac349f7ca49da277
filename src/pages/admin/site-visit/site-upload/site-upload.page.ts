import { Component, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { PictureButtonsComponent } from '@components/admin/uploads/picture-buttons.component';
import { PictureGridComponent } from '@components/admin/uploads/picture-grid.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { IMAGE_CAMERA, IMAGE_FILE, IMAGE_PHOTO, sitePictures } from '@services/admin/uploads/site-pictures';

/** A second picture screen. It lists new ones only if its title is the name that they are filed under. */
@Component({
  selector: 'page-siteupload',
  imports: [FilesPageComponent, PictureButtonsComponent, PictureGridComponent],
  template: `
    <app-files-page [heading]="param2()" [customer]="param1().CUSTOMER_NAME" [list]="pictures.list">
      <app-picture-grid [list]="pictures.list" [lists]="3" />
      <app-picture-buttons actions [camera]="camera" (picked)="pictures.add($event)" />
    </app-files-page>
  `,
})
export class SiteUploadPage {
  readonly param1 = input.required<SiteRecord>();
  /** The screen's title, which is also the name of the set that is listed. */
  readonly param2 = input.required<string>();

  protected readonly camera = { ...IMAGE_CAMERA, quality: 50, correctOrientation: false };
  protected readonly pictures = sitePictures({
    site: this.param1,
    title: this.param2,
    filesUnder: 'CAPTURE_REFERENCE_IMAGE',
    ways: { camera: IMAGE_PHOTO, library: IMAGE_FILE, chooser: IMAGE_FILE },
  });
}
