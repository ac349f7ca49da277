import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, model, output } from '@angular/core';
import { IconButtonComponent } from '../icon/icon-button.component';
export const SEARCH_PLACEHOLDER = 'Search here..';
/** The search bar of a list. */
let SearchBoxComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-search-box',
            imports: [IconButtonComponent],
            host: { class: 'with-button' },
            styles: 'input::placeholder { font-size: var(--text-normal); }',
            template: `
    <input
      #box
      role="searchbox"
      aria-label="Search"
      enterkeyhint="search"
      autocomplete="off"
      [placeholder]="placeholder()"
      [value]="text()"
      (input)="search(box.value)"
      (keydown.enter)="enter.emit()"
    />
    @if (text()) {
      <button appIconButton="close" label="Clear search" (click)="search('')"></button>
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SearchBoxComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SearchBoxComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        text = model('');
        placeholder = input(SEARCH_PLACEHOLDER);
        enter = output();
        /** The text has gone, however it was emptied: the whole list is wanted again. */
        cleared = output();
        search(text) {
            const wasFilled = !!this.text().trim();
            this.text.set(text);
            if (wasFilled && !text.trim())
                this.cleared.emit();
        }
    };
    return SearchBoxComponent = _classThis;
})();
export { SearchBoxComponent };
