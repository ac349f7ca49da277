import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { fileNameOf } from '@services/files/file-names';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
/** Numbered files, each with one control. */
let FileRowsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-file-rows',
            imports: [IconButtonComponent],
            host: { role: 'list' },
            template: `
    @for (file of files(); track $index) {
      @let name = file.name ?? fileNameOf(file.link);
      <div role="listitem">
        <span class="muted">{{ $index + 1 }}.</span>
        <p>
          {{ name }}
          <small class="muted">{{ file.date }}</small>
        </p>
        @if (action(); as verb) {
          <button
            [appIconButton]="verb === 'Remove' ? 'close' : 'download'"
            [label]="verb + ' ' + name"
            (click)="tapped.emit(file)"
          ></button>
        }
      </div>
    }
  `,
            styles: `
    div {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      min-height: var(--touch);
      border-top: 1px solid var(--line);
    }

    p {
      flex: 1;
      padding-block: var(--space-1);
      overflow-wrap: anywhere;
    }

    small {
      display: block;
      font-size: var(--text-small);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FileRowsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FileRowsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        files = input.required();
        action = input.required();
        tapped = output();
        fileNameOf = fileNameOf;
    };
    return FileRowsComponent = _classThis;
})();
export { FileRowsComponent };
