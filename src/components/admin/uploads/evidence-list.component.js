import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
/**
 * A form's picked files by name, each with its state and an "X" until it is recorded. It goes inside a card:
 *
 *     <app-evidence-list [slots]="evidence.slots()"
 *       (retried)="evidence.tryAgain($event)" (removed)="evidence.remove($event)" />
 */
let EvidenceListComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-evidence-list',
            imports: [IconButtonComponent, IconComponent],
            template: `
    @if (slots().length) {
      <ul>
        @for (slot of slots(); track slot) {
          <li>
            <p>{{ slot.imgName }}</p>
            @switch (slot.state()) {
              @case ('uploading') {
                <span class="badge counter">Uploading…</span>
              }
              @case ('failed') {
                <span class="badge overdue">Not uploaded</span>
                <button type="button" class="link" [disabled]="disabled()" (click)="retried.emit(slot)">
                  Try again
                </button>
              }
              @default {
                <span class="badge"><app-icon name="done" />Uploaded</span>
              }
            }
            @if (slot.state() !== 'recorded') {
              <button
                appIconButton="close"
                [label]="'Remove ' + slot.imgName"
                [disabled]="disabled()"
                (click)="removed.emit(slot)"
              ></button>
            }
          </li>
        }
      </ul>
    } @else {
      <p class="muted">{{ emptyText() }}</p>
    }
  `,
            styles: `
    ul {
      margin: 0;
      padding: 0;
    }

    li {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      min-height: var(--touch);

      + li {
        border-top: 1px solid var(--line);
      }

      p {
        flex: 1;
        overflow-wrap: anywhere;
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var EvidenceListComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            EvidenceListComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        slots = input.required();
        emptyText = input('Nothing has been uploaded yet.');
        disabled = input(false);
        removed = output();
        retried = output();
    };
    return EvidenceListComponent = _classThis;
})();
export { EvidenceListComponent };
