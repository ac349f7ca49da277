import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, output } from '@angular/core';
import { PictureSources } from '@services/admin/uploads/picture-sources';
import { isPlatformNative } from '@services/device/platform';
import { IconComponent } from '../../ui/icon/icon.component';
/** "Camera" and "Gallery", for a footer. In a browser the gallery gives one picture at a time. */
let PictureButtonsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-picture-buttons',
            imports: [IconComponent],
            template: `
    <button type="button" class="button" [disabled]="disabled()" (click)="capturePhoto()">
      <app-icon name="camera" />Camera
    </button>
    <button type="button" class="button" [disabled]="disabled()" (click)="selectPhotoGallery()">
      <app-icon name="gallery" />Gallery
    </button>
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PictureButtonsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PictureButtonsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        camera = input.required();
        disabled = input(false);
        picked = output();
        sources = inject(PictureSources);
        async capturePhoto() {
            this.picked.emit(await this.sources.takePicture(this.camera()));
        }
        async selectPhotoGallery() {
            const picking = isPlatformNative
                ? this.sources.loadMultipleImageFromGallery()
                : this.sources.selectPhoto();
            this.picked.emit(await picking);
        }
    };
    return PictureButtonsComponent = _classThis;
})();
export { PictureButtonsComponent };
