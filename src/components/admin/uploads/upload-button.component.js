import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, output } from '@angular/core';
import { PictureSources } from '@services/admin/uploads/picture-sources';
import { isPlatformNative } from '@services/device/platform';
import { FileInputDirective } from '../../documents/file-input.directive';
import { IconComponent } from '../../ui/icon/icon.component';
/** The button that picks files: on a phone from the library or the camera, in a browser with its chooser. */
let UploadButtonComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-upload-button',
            imports: [FileInputDirective, IconComponent],
            template: `
    <input #chooser appFileInput [disabled]="disabled()" (chosen)="fileUpload2($event)" />
    <button
      type="button"
      class="button"
      [class.primary]="primary()"
      [disabled]="disabled()"
      (click)="isApp ? showPopup() : chooser.click()"
    >
      <app-icon name="upload" />{{ label() }}
    </button>
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UploadButtonComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UploadButtonComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input('Upload file');
        disabled = input(false);
        /** For a footer in which it stands alone. */
        primary = input(false);
        /** Never an empty list. */
        picked = output();
        sources = inject(PictureSources);
        isApp = isPlatformNative;
        async showPopup() {
            this.report(await this.sources.showPopup());
        }
        fileUpload2(files) {
            this.report(files.map((file) => ({ file, source: 'chooser' })));
        }
        report(files) {
            if (files.length)
                this.picked.emit(files);
        }
    };
    return UploadButtonComponent = _classThis;
})();
export { UploadButtonComponent };
