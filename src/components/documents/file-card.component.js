import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { FileInputDirective } from './file-input.directive';
/** A card of files: its heading, the two ways to add to it, and as its content the tiles. */
let FileCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-file-card',
            imports: [FileInputDirective, IconButtonComponent],
            template: `
    <div class="heading-row">
      <h2 [class.required]="required()">{{ heading() }}</h2>
      @if (adding() !== 'hidden') {
        <input
          #chooser
          appFileInput
          [id]="inputId()"
          [accept]="takesPictures() ? 'image/*' : ''"
          (chosen)="chosen.emit($event)"
        />
        <button
          [appIconButton]="takesPictures() ? 'gallery' : 'upload'"
          [label]="takesPictures() ? 'Choose pictures' : 'Choose files'"
          [disabled]="adding() === 'disabled'"
          (click)="mayAdd()() && chooser.click()"
        ></button>
        <button
          appIconButton="camera"
          label="Take a photo"
          [disabled]="adding() === 'disabled'"
          (click)="mayAdd()() && photoWanted.emit()"
        ></button>
      }
    </div>
    @if (isUploading()) {
      <p class="muted">The form waits for files that are still to be sent.</p>
    }
    <ng-content />
  `,
            styles: `
    .heading-row {
      min-height: var(--touch);
      margin-block: calc(-1 * var(--space-2));
    }

    .icon-button:enabled {
      color: var(--accent);
    }
  `,
            host: { class: 'card', role: 'region', '[attr.aria-label]': 'heading()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FileCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FileCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        inputId = input.required();
        required = input(false);
        /** The chooser offers pictures only. */
        takesPictures = input(false);
        adding = input('offered');
        /** Whether the form `isWaiting` for files, see `Uploads`. */
        isUploading = input(false);
        /** Asked before chooser or camera open. If not, it says why. */
        mayAdd = input(() => true);
        chosen = output();
        photoWanted = output();
    };
    return FileCardComponent = _classThis;
})();
export { FileCardComponent };
