import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { fileKind } from '@services/files/file-names';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { WebViewer } from '../../documents/viewer/web-viewer';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
/** The files of a `FileList` as tiles. A picture opens in the viewer. */
let PictureGridComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-picture-grid',
            imports: [DocumentTileComponent, LoadFailedComponent],
            template: `
    @if (list().state() === 'failed') {
      <app-load-failed text="The pictures could not be loaded." [inline]="true" (retry)="list().retry()" />
    }
    <div class="tile-grid">
      @for (row of rows(); track row.COUNT) {
        <!-- The store's links need not end in an extension. -->
        <app-document-tile
          [link]="row.URL"
          [caption]="row.FileName"
          [dateText]="row.UPDATE_TIMESTAMP"
          [isPicture]="!fileKind(row.URL)"
          (opened)="viewer.openImg(row.URL, $count, $index + 1)"
        />
      }
    </div>
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PictureGridComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PictureGridComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        list = input.required();
        /** The rows are dealt in turn into so many lists, which are shown one after the other. */
        lists = input(1);
        viewer = inject(WebViewer);
        fileKind = fileKind;
        rows = computed(() => {
            const listOf = ({ COUNT }) => (COUNT - 1) % this.lists();
            return [...this.list().rows()].sort((one, other) => listOf(one) - listOf(other));
        });
    };
    return PictureGridComponent = _classThis;
})();
export { PictureGridComponent };
