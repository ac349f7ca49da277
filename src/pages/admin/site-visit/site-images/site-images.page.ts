import { Component, computed, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { PictureButtonsComponent } from '@components/admin/uploads/picture-buttons.component';
import { PictureGridComponent } from '@components/admin/uploads/picture-grid.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { IMAGE_CAMERA, IMAGE_FILE, IMAGE_PHOTO, sitePictures } from '@services/admin/uploads/site-pictures';
import { NAMED_DOCUMENT } from '@services/admin/uploads/upload-settings';
import { isPlatformNative } from '@services/device/platform';

@Component({
  selector: 'page-siteimages',
  imports: [FilesPageComponent, PictureButtonsComponent, PictureGridComponent, UploadButtonComponent],
  template: `
    <app-files-page [heading]="param2()" [customer]="param1().CUSTOMER_NAME" [list]="pictures.list">
      <app-picture-grid [list]="pictures.list" />
      <ng-container actions>
        @if (!isViewOnly()) {
          @if (isApp) {
            <app-picture-buttons [camera]="camera" (picked)="pictures.add($event)" />
          } @else {
            <app-upload-button label="Upload" [primary]="true" (picked)="pictures.add($event)" />
          }
        }
      </ng-container>
    </app-files-page>
  `,
})
export class SiteImagesPage {
  readonly param1 = input.required<SiteRecord>();
  /** The set's title: "Reference Images" or "Upload Site Measurement Images". */
  readonly param2 = input.required<string>();
  /** The caller's name. */
  readonly param3 = input<string>();

  protected readonly isApp = isPlatformNative;
  protected readonly camera = IMAGE_CAMERA;
  protected readonly isViewOnly = computed(() => this.param3() === 'TaskHistoryPage');
  protected readonly pictures = sitePictures({
    site: this.param1,
    title: this.param2,
    ways: {
      camera: { ...IMAGE_PHOTO, commentLoader: 'Updating Sites...' },
      library: NAMED_DOCUMENT,
      chooser: IMAGE_FILE,
    },
  });
}
