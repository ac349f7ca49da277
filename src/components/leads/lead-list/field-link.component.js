import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { textOf } from './lead-fields';
/** The value of a field that has a `link`. Its tap is its own, and doesn't open the lead. */
let FieldLinkComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-field-link',
            imports: [IconComponent],
            template: `
    <button type="button" class="link" [attr.aria-label]="text() || field().label" (click)="follow($event)">
      {{ text() }}
      @if (field().link?.icon; as icon) {
        <app-icon [name]="icon" />
      }
    </button>
  `,
            styles: `
    /* As high as a finger, above the card's own tap area, and no higher than a line in the layout. */
    .link {
      --size: 16px;
      position: relative;
      z-index: 1;
      margin-block: calc(-1 * var(--space-3));
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FieldLinkComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FieldLinkComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        field = input.required();
        row = input.required();
        text = computed(() => textOf(this.field(), this.row()));
        follow(tap) {
            tap.stopPropagation();
            this.field().link?.run(this.row(), tap);
        }
    };
    return FieldLinkComponent = _classThis;
})();
export { FieldLinkComponent };
