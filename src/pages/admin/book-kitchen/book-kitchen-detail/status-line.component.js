import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
/** One of the several states of a step, as a line in its row. */
let StatusLineComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-status-line',
            imports: [IconComponent],
            template: `
    <span class="muted">{{ label() }}</span>
    @switch (lookup().state()) {
      @case ('answered') {
        @if (done()) {
          <span class="badge"><app-icon name="done" />{{ done() }}</span>
        } @else {
          <span class="badge counter">{{ pending() }}</span>
        }
      }
      @case ('failed') {
        <span class="badge overdue">Not loaded</span>
      }
      @default {
        <span class="badge unknown">Checking…</span>
      }
    }
  `,
            styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 0 var(--space-1);
      margin-top: var(--space-2);
    }

    .unknown {
      background: none;
      color: var(--text-muted);
      font-weight: 400;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StatusLineComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StatusLineComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input.required();
        /** What it says when it is done; empty while it is pending. */
        done = input.required();
        pending = input('Pending');
        /** The read that tells. */
        lookup = input.required();
    };
    return StatusLineComponent = _classThis;
})();
export { StatusLineComponent };
