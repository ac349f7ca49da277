import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
/** A "To Do" row that takes no tap as a whole. Its content, such as a badge or a link, goes to the right end. */
let FactRowComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-fact-row',
            host: { class: 'card' },
            template: `
    <span class="texts">
      <span class="name">{{ label() }}</span>
      @if (value()) {
        <span class="muted">{{ value() }}</span>
      }
    </span>
    <ng-content />
  `,
            styleUrl: '../../leads/detail-frame/to-do-row.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FactRowComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FactRowComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input.required();
        /** Line feeds break it. */
        value = input();
    };
    return FactRowComponent = _classThis;
})();
export { FactRowComponent };
