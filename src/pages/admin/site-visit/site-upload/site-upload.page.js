import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { FilesPageComponent } from '@components/admin/uploads/files-page.component';
import { PictureButtonsComponent } from '@components/admin/uploads/picture-buttons.component';
import { PictureGridComponent } from '@components/admin/uploads/picture-grid.component';
import { IMAGE_CAMERA, IMAGE_FILE, IMAGE_PHOTO, sitePictures } from '@services/admin/uploads/site-pictures';
/** A second picture screen. It lists what it has stored only when its title is the one that it files under. */
let SiteUploadPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-siteupload',
            imports: [FilesPageComponent, PictureButtonsComponent, PictureGridComponent],
            template: `
    <app-files-page [heading]="param2()" [customer]="param1().CUSTOMER_NAME" [list]="pictures.list">
      <app-picture-grid [list]="pictures.list" [lists]="3" />
      <app-picture-buttons actions [camera]="camera" (picked)="pictures.add($event)" />
    </app-files-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteUploadPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteUploadPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The title. */
        param2 = input.required();
        camera = { ...IMAGE_CAMERA, quality: 50, correctOrientation: false };
        pictures = sitePictures({
            site: this.param1,
            title: this.param2,
            filesUnder: 'CAPTURE_REFERENCE_IMAGE',
            ways: { camera: IMAGE_PHOTO, library: IMAGE_FILE, chooser: IMAGE_FILE },
        });
    };
    return SiteUploadPage = _classThis;
})();
export { SiteUploadPage };
