import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
let SortPopoverComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-sort-popover',
            template: `
    @for (filter of filterList; track filter.id) {
      <label class="option">
        <input
          type="radio"
          name="sort"
          [checked]="filter.id === data().selectedFilter"
          (click)="radioChange(filter.id)"
        />
        {{ filter.label }}
      </label>
    }
  `,
            styles: ':host { display: block; padding: var(--space-1) var(--space-4); }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SortPopoverComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SortPopoverComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        overlay = inject(OverlayRef);
        filterList = [
            { id: 'date', label: 'Creation Date' },
            { id: 'name', label: 'Name' },
        ];
        radioChange(id) {
            this.overlay.close(id);
        }
    };
    return SortPopoverComponent = _classThis;
})();
export { SortPopoverComponent };
