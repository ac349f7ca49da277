import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, output } from '@angular/core';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** The pages to offer: the ends and the neighbours of the current one, with 0 for a gap. */
export function pageNumbers(current, last) {
    const centre = Math.min(Math.max(current, 4), last - 3);
    const pages = Array.from({ length: last }, (_, index) => index + 1);
    const isOffered = (page) => page === 1 || page === last || Math.abs(page - centre) <= 2;
    return pages
        .map((page) => (isOffered(page) ? page : 0))
        .filter((page, index, all) => page || all[index - 1]);
}
/** Page numbers under a table. */
let PagerComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-pager',
            imports: [IconButtonComponent],
            host: { role: 'navigation', 'aria-label': 'Pages' },
            template: `
    <p class="muted">{{ range() }}</p>
    <button
      appIconButton="previous"
      label="Previous page"
      [disabled]="page() <= 1"
      (click)="go(page() - 1)"
    ></button>
    @for (number of numbers(); track $index) {
      @if (number) {
        <button
          type="button"
          class="icon-button"
          [attr.aria-label]="'Page ' + number"
          [attr.aria-current]="number === page() ? 'page' : null"
          (click)="go(number)"
        >
          {{ number }}
        </button>
      } @else {
        <span class="muted">…</span>
      }
    }
    <button
      appIconButton="next"
      label="Next page"
      [disabled]="page() >= last()"
      (click)="go(page() + 1)"
    ></button>
  `,
            styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
    }

    p {
      flex: 1;
    }

    button[aria-current]:enabled {
      background: var(--accent);
      color: var(--surface);
      font-weight: 600;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PagerComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PagerComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        page = input.required();
        totalItems = input.required();
        itemsPerPage = input.required();
        pageChosen = output();
        last = computed(() => Math.max(1, Math.ceil(this.totalItems() / this.itemsPerPage())));
        numbers = computed(() => pageNumbers(this.page(), this.last()));
        range = computed(() => {
            const before = (this.page() - 1) * this.itemsPerPage();
            const total = this.totalItems();
            return before < total ? `${before + 1}–${Math.min(before + this.itemsPerPage(), total)} of ${total}` : '';
        });
        go(page) {
            if (page !== this.page())
                this.pageChosen.emit(page);
        }
    };
    return PagerComponent = _classThis;
})();
export { PagerComponent };
