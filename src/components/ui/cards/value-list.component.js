import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
/** A card of labels and their values, to be read only. What stands for a missing value is the caller's rule. */
let ValueListComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-value-list',
            host: { class: 'card' },
            template: `
    <ng-content />
    @if (isBlank()) {
      <p class="muted">Nothing has been recorded yet.</p>
    }
    <dl class="facts">
      @for (row of values(); track row[0]) {
        <div [class.wide]="(row[1]?.length ?? 0) > longValue">
          <dt>{{ row[0] }}</dt>
          <dd>{{ row[1] }}</dd>
        </div>
      }
    </dl>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ValueListComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ValueListComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        values = input.required();
        isBlank = computed(() => this.values().every(([, value]) => !value));
        /** More characters than two lines of a phone's column hold. */
        longValue = 32;
    };
    return ValueListComponent = _classThis;
})();
export { ValueListComponent };
