import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { FactRowComponent } from './fact-row.component';
/** The row that leads to a site's task history, once there is a history to hand on. */
let HistoryRowComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-history-row',
            imports: [FactRowComponent],
            template: `
    <app-fact-row [label]="label()">
      @switch (history().state()) {
        @case ('answered') {
          <button type="button" class="link" (click)="view.emit()">View</button>
        }
        @case ('failed') {
          <button type="button" class="link" (click)="history().retry()">Try again</button>
        }
        @default {
          <span class="muted">Checking…</span>
        }
      }
    </app-fact-row>
  `,
            styles: `
    .link {
      justify-content: end;
      min-width: var(--touch);
      margin-block: calc(-1 * var(--space-3));
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HistoryRowComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HistoryRowComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input.required();
        history = input.required();
        view = output();
    };
    return HistoryRowComponent = _classThis;
})();
export { HistoryRowComponent };
