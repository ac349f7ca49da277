import { __esDecorate, __runInitializers } from "tslib";
import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { AS_PHOTO, Uploads } from '@services/files/uploads';
import { IconComponent } from '../../ui/icon/icon.component';
import { UnsentFilesComponent } from '../../ui/state/unsent-files.component';
import { FileInputDirective } from '../file-input.directive';
/** Closes at the first stored picture, with a list of links that goes on growing as the others arrive. */
let ImageUploadPopoverComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-image-upload-popover',
            imports: [FileInputDirective, IconComponent, UnsentFilesComponent],
            template: `
    <input
      #chooser
      appFileInput
      id="add-note-id"
      accept="image/*"
      (chosen)="uploadFiles($event, { shrink: true })"
    />
    <button type="button" (click)="chooser.click()"><app-icon name="gallery" />Gallery</button>
    <button type="button" (click)="takePhoto()"><app-icon name="camera" />Camera</button>
    <app-unsent-files />
  `,
            styles: `
    :host {
      --size: 28px;
      display: flex;
      flex-direction: row;
      gap: var(--space-2);
      padding: var(--space-2);
    }

    button {
      display: grid;
      flex: 1;
      justify-items: center;
      gap: var(--space-1);
      padding: var(--space-3);
      border-radius: var(--radius);
      color: var(--accent);
      font-weight: 500;

      &:hover {
        background: var(--accent-soft);
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ImageUploadPopoverComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ImageUploadPopoverComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        overlay = inject(OverlayRef);
        uploads = inject(Uploads);
        life = inject(DestroyRef);
        imageArray = signal([]);
        async takePhoto() {
            await this.uploadFiles(await this.uploads.takePhoto(), AS_PHOTO);
        }
        async uploadFiles(files, how) {
            const { siteId } = this.data();
            await this.uploads.uploadFiles(files, {
                ...how,
                siteId,
                again: (unsent) => this.uploadFiles(unsent, how),
                form: this.life,
                stored: ({ assetUrl }) => this.pushImage(assetUrl),
            });
        }
        pushImage(link) {
            this.imageArray.update((links) => [...links, link]);
            this.overlay.close(this.imageArray);
        }
    };
    return ImageUploadPopoverComponent = _classThis;
})();
export { ImageUploadPopoverComponent };
