import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, output } from '@angular/core';
import { StoredLinks } from '@services/files/stored-links';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { ZoomablePictureComponent } from './zoomable-picture.component';
/** What both picture viewers show. Its content goes to the end of the top row. */
let ViewerFrameComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-viewer-frame',
            imports: [IconButtonComponent, ZoomablePictureComponent],
            template: `
    <header>
      <button appIconButton="close" label="Close" (click)="closed.emit()"></button>
      <h2>{{ position() }} / {{ total() }}</h2>
      <button appIconButton="download" label="Download" (click)="download()"></button>
      <ng-content />
    </header>
    <app-zoomable-picture [link]="link()" [name]="caption()" />
    <footer>
      <h3>{{ caption() }}</h3>
      <p class="muted">{{ date() }}</p>
    </footer>
  `,
            styles: `
    :host {
      display: grid;
      grid-template: auto minmax(0, 1fr) auto / minmax(0, 1fr);
      gap: var(--space-2);
      height: 100%;
      padding: var(--space-2) var(--space-3) var(--space-4);
    }

    header {
      display: flex;
      align-items: center;
      gap: var(--space-1);
    }

    h2 {
      flex: 1;
    }

    footer {
      text-align: center;
      overflow-wrap: anywhere;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ViewerFrameComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ViewerFrameComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        link = input.required();
        caption = input.required();
        date = input('');
        position = input.required();
        total = input.required();
        closed = output();
        links = inject(StoredLinks);
        download() {
            this.links.downloadFileFromLink(this.link());
        }
    };
    return ViewerFrameComponent = _classThis;
})();
export { ViewerFrameComponent };
