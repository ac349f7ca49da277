import { __esDecorate, __runInitializers } from "tslib";
import { Component, effect, inject, input, untracked } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Lookup } from '@services/requests/lookup';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { WebViewer } from '../../documents/viewer/web-viewer';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { DeskFiles } from './desk-files';
/** One of a site's picture lists, to look at. */
let DeskPicturesComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-desk-pictures',
            imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
            template: `
    @if (imgArray.value()?.length) {
      <div class="tile-grid">
        @for (entry of imgArray.value(); track $index) {
          <app-document-tile
            [link]="entry.IMAGE_PATH"
            [caption]="entry.IMAGE_CAPTION"
            [date]="entry.UPLOADED_DATE"
            [downloadable]="true"
            [hasViewer]="hasViewer()"
            [facesUnknown]="!plain()"
            (opened)="viewer.openImg(entry.IMAGE_PATH, $count, $index + 1)"
          />
        }
      </div>
    } @else if (imgArray.state() === 'answered') {
      <app-empty-state icon="gallery" text="No Data Found." />
    } @else if (imgArray.state() === 'failed') {
      <app-load-failed text="The pictures could not be loaded." (retry)="imgArray.retry()" />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskPicturesComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskPicturesComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        eventType = input.required();
        plain = input(false);
        hasViewer = input(true);
        files = inject(DeskFiles);
        loader = inject(Loader);
        toasts = inject(Toasts);
        viewer = inject(WebViewer);
        imgArray = new Lookup();
        constructor() {
            effect(() => {
                const eventType = this.eventType();
                void untracked(() => this.getImages(eventType));
            });
        }
        getImages(eventType) {
            return this.imgArray.load(() => this.loader.during(this.files.getImages(this.site(), eventType)), (failure) => this.toasts.showFailure(failure));
        }
    };
    return DeskPicturesComponent = _classThis;
})();
export { DeskPicturesComponent };
