import { __esDecorate, __runInitializers } from "tslib";
import { afterRenderEffect, Component, input, untracked, viewChild } from '@angular/core';
export const SEARCH_HINT = 'Search By Site Id / SQ Name / CRM Id / Mobile Number / Customer Name';
/** The search bar of a list, while that is open. It searches as a person types. */
let ListSearchComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-list-search',
            styles: `
    :host {
      display: contents;
    }

    div {
      max-width: 640px;
    }

    p {
      display: none;
      font-size: var(--text-small);
    }

    /* The hint is longer than a phone is wide, so there it stands below the box. */
    @media (width < 600px) {
      input::placeholder {
        color: transparent;
      }

      p {
        display: block;
      }
    }
  `,
            template: `
    @if (list().showSearchBarFlag()) {
      <div class="field">
        <input
          #box
          role="searchbox"
          aria-label="Search"
          autocomplete="off"
          [placeholder]="hint()"
          [value]="list().searchVal()"
          (input)="search(box)"
          (click)="search(box)"
        />
        <p class="muted" aria-hidden="true">{{ hint() }}</p>
      </div>
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ListSearchComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ListSearchComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        list = input.required();
        hint = input(SEARCH_HINT);
        box = viewChild('box');
        constructor() {
            afterRenderEffect(() => {
                const box = this.box()?.nativeElement;
                void box?.closest('ion-content')?.scrollToTop();
                // A search that opens on a notified site needs no keyboard.
                if (!untracked(this.list().searchVal))
                    box?.focus();
            });
        }
        search(box) {
            this.list().searchNow(box.value);
            if (box.value !== this.list().searchVal())
                box.value = this.list().searchVal();
        }
    };
    return ListSearchComponent = _classThis;
})();
export { ListSearchComponent };
