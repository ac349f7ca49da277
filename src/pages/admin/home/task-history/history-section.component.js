import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
/** A stage of the task history, which its heading opens and closes. */
let HistorySectionComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-history-section',
            imports: [IconComponent],
            template: `
    <details class="card">
      <summary>
        <h2>{{ heading() }}</h2>
        <app-icon name="expand" />
      </summary>
      <div class="body"><ng-content /></div>
    </details>
  `,
            styles: `
    .body {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-4);
      padding-block: var(--space-3);
      border-top: 1px solid var(--line);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HistorySectionComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HistorySectionComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
    };
    return HistorySectionComponent = _classThis;
})();
export { HistorySectionComponent };
