import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { fileNameOf } from '@services/files/file-names';
import { ViewerFrameComponent } from './viewer-frame.component';
/** The desks' picture viewer, which deletes nothing. */
let WebImageViewerComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-web-image-viewer',
            imports: [ViewerFrameComponent],
            template: `
    <app-viewer-frame
      [link]="data().imgData"
      [caption]="fileName()"
      [position]="data().selectedImgIndex"
      [total]="data().totalImgIndex"
      (closed)="overlay.close()"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var WebImageViewerComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            WebImageViewerComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        overlay = inject(OverlayRef);
        fileName = computed(() => fileNameOf(this.data().imgData));
    };
    return WebImageViewerComponent = _classThis;
})();
export { WebImageViewerComponent };
