import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { fileNameOf } from '@services/files/file-names';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { IconComponent } from '../ui/icon/icon.component';
import { MomentPipe } from '../ui/values/value-pipes';
/** Proofs of identity by name and date. The documents themselves are neither shown nor opened. */
let IdProofsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-id-proofs',
            imports: [IconButtonComponent, IconComponent, MomentPipe],
            host: { class: 'tiles', role: 'list' },
            template: `
    @for (proof of proofs(); track $index) {
      @let name = fileNameOf(proof.ASSET_URL);
      <div class="proof" role="listitem">
        <app-icon class="picture" name="documents" />
        <strong>{{ name }}</strong>
        <span class="muted">{{ proof.UPLOADED_DATE | moment }}</span>
        @if (removable()) {
          <button appIconButton="close" [label]="'Remove ' + name" (click)="removed.emit($index)"></button>
        }
      </div>
    }
  `,
            styles: `
    .proof {
      position: relative;
      display: grid;
      flex: none;
      grid-template-rows: auto 1fr auto;
      justify-items: center;
      gap: var(--space-1);
      width: 160px;
      padding: var(--space-3) var(--space-2) var(--space-2);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      font-size: var(--text-small);
      text-align: center;
      overflow-wrap: anywhere;
    }

    .picture {
      --size: 60px;
      color: var(--accent);
    }

    button {
      position: absolute;
      inset: 0 0 auto auto;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var IdProofsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            IdProofsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        proofs = input.required();
        removable = input(false);
        /** With the proof's position. */
        removed = output();
        fileNameOf = fileNameOf;
    };
    return IdProofsComponent = _classThis;
})();
export { IdProofsComponent };
