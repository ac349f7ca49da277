import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { PictureButtonsComponent } from '@components/admin/uploads/picture-buttons.component';
import { PictureGridComponent } from '@components/admin/uploads/picture-grid.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { IMAGE_CAMERA, IMAGE_FILE, IMAGE_PHOTO, sitePictures } from '@services/admin/uploads/site-pictures';
import { NAMED_DOCUMENT } from '@services/admin/uploads/upload-settings';
import { isPlatformNative } from '@services/device/platform';
let SiteImagesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-siteimages',
            imports: [FilesPageComponent, PictureButtonsComponent, PictureGridComponent, UploadButtonComponent],
            template: `
    <app-files-page [heading]="param2()" [customer]="param1().CUSTOMER_NAME" [list]="pictures.list">
      <app-picture-grid [list]="pictures.list" />
      <ng-container actions>
        @if (isApp || isViewOnly()) {
          <app-picture-buttons [camera]="camera" [disabled]="isViewOnly()" (picked)="pictures.add($event)" />
        } @else {
          <app-upload-button label="Upload" [primary]="true" (picked)="pictures.add($event)" />
        }
      </ng-container>
    </app-files-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteImagesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteImagesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The set's title: "Reference Images" or "Upload Site Measurement Images". */
        param2 = input.required();
        /** The caller's name. */
        param3 = input();
        isApp = isPlatformNative;
        camera = IMAGE_CAMERA;
        isViewOnly = computed(() => this.param3() === 'TaskHistoryPage');
        pictures = sitePictures({
            site: this.param1,
            title: this.param2,
            ways: {
                camera: { ...IMAGE_PHOTO, commentLoader: 'Updating Sites...' },
                library: NAMED_DOCUMENT,
                chooser: IMAGE_FILE,
            },
        });
    };
    return SiteImagesPage = _classThis;
})();
export { SiteImagesPage };
