import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { FileInputDirective } from '../file-input.directive';
/** The ways to add to a `LeadDocuments`. */
let DocumentBarComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-document-bar',
            imports: [FileInputDirective, IconComponent],
            template: `
    @if (takesLinks()) {
      <button type="button" class="button" (click)="documents().presentLinkInputAlert()">
        <app-icon name="upload" />Drive link
      </button>
    }
    <input #chooser appFileInput id="design-documents" (chosen)="documents().uploadFiles($event)" />
    <button type="button" class="button" (click)="chooser.click()">
      <app-icon name="gallery" />{{ chooseLabel() }}
    </button>
    @if (takesPhotos()) {
      <button type="button" class="button" (click)="documents().takePhoto()">
        <app-icon name="camera" />Take a photo
      </button>
    }
  `,
            styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }

    .button {
      flex: auto;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DocumentBarComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DocumentBarComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        documents = input.required();
        chooseLabel = input('Choose files');
        takesLinks = input(true);
        takesPhotos = input(true);
    };
    return DocumentBarComponent = _classThis;
})();
export { DocumentBarComponent };
