import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { PagerComponent } from '../../leads/lead-list/pager.component';
/** The page size and the page numbers of a desk. */
let DeskPagingComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-desk-paging',
            imports: [PagerComponent],
            template: `
    @let desk = paging();
    @if (desk.pages) {
      <label class="muted">
        No. Of Entires Per Page
        <select #size (change)="desk.setPageSize?.(+size.value)">
          @for (choice of desk.pages; track choice) {
            <option [value]="choice" [selected]="choice === desk.noOfPage()">{{ choice }}</option>
          }
        </select>
      </label>
    } @else {
      <p class="muted">No. Of Entires Per Page {{ desk.noOfPage() }}</p>
    }
    @if (desk.total()) {
      <app-pager
        [page]="desk.page()"
        [totalItems]="desk.total()"
        [itemsPerPage]="desk.noOfPage()"
        (pageChosen)="desk.showPage($event); paged.emit()"
      />
    }
  `,
            styles: `
    :host {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-5);
    }

    label,
    p {
      display: flex;
      align-items: center;
      gap: var(--space-3);
    }

    select {
      width: 84px;
    }

    app-pager {
      flex: 1 1 280px;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskPagingComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskPagingComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        paging = input.required();
        paged = output();
    };
    return DeskPagingComponent = _classThis;
})();
export { DeskPagingComponent };
