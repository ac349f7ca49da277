import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, model, output } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { IconComponent } from '../icon/icon.component';
import { SEARCH_PLACEHOLDER, SearchBoxComponent } from './search-box.component';
/** A search that starts on request, and only from three characters on. Its content joins the row. */
let SearchRowComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-search-row',
            imports: [IconComponent, SearchBoxComponent],
            host: { class: 'search-row' },
            template: `
    <app-search-box
      [placeholder]="placeholder()"
      [(text)]="text"
      (enter)="handleKeyPress()"
      (cleared)="cleared.emit()"
    />
    <button
      type="button"
      class="button primary"
      aria-label="Search"
      [disabled]="!canSearch()"
      (click)="asked.emit()"
    >
      <app-icon name="search" />
    </button>
    <ng-content />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SearchRowComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SearchRowComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        text = model('');
        placeholder = input(SEARCH_PLACEHOLDER);
        enterSearches = input(true);
        asked = output();
        cleared = output();
        toasts = inject(Toasts);
        canSearch = computed(() => this.text().trim().length >= 3);
        handleKeyPress() {
            if (!this.enterSearches())
                return;
            if (this.canSearch())
                this.asked.emit();
            else
                this.toasts.showToast('Please enter atleast 3 characters to search.!');
        }
    };
    return SearchRowComponent = _classThis;
})();
export { SearchRowComponent };
