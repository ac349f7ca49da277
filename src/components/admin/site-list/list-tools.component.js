import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** The sort and search icons in the header of a list. */
let ListToolsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-list-tools',
            imports: [IconButtonComponent],
            styles: `
    :host {
      display: flex;
      margin-right: calc(-1 * var(--space-2));
    }

    [aria-expanded='true'] {
      background: var(--accent-soft);
      color: var(--accent);
    }
  `,
            template: `
    <button appIconButton="sort" label="Sort" (click)="list().showFilterPopup()"></button>
    <button
      appIconButton="search"
      label="Search bar"
      [attr.aria-expanded]="list().showSearchBarFlag()"
      (click)="list().showSearchBar()"
    ></button>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ListToolsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ListToolsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        list = input.required();
    };
    return ListToolsComponent = _classThis;
})();
export { ListToolsComponent };
