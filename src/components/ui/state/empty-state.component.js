import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { IconComponent } from '../icon/icon.component';
/** Stands where there is nothing to show. Its content, such as a button to try again, goes below the text. */
let EmptyStateComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-empty-state',
            imports: [IconComponent],
            template: `
    <span><app-icon [name]="icon()" /></span>
    <p>{{ text() }}</p>
    <ng-content />
  `,
            styles: `
    :host {
      display: grid;
      align-content: center;
      justify-items: center;
      gap: var(--space-3);
      padding: 48px var(--space-4);
      color: var(--text-muted);
      text-align: center;
    }

    span {
      --size: 32px;
      padding: var(--space-4);
      border-radius: 50%;
      background: var(--accent-soft);
      color: var(--accent);
    }

    p {
      font-size: var(--text-large);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var EmptyStateComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            EmptyStateComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        text = input('No Data Found');
        icon = input('empty');
    };
    return EmptyStateComponent = _classThis;
})();
export { EmptyStateComponent };
