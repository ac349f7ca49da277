import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { IconComponent } from '../ui/icon/icon.component';
/** The numbers of the boxes that something is wrong with. One row always stays. */
let BoxListComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-box-list',
            imports: [FormField, IconButtonComponent, IconComponent],
            host: { class: 'card' },
            template: `
    @let isLocked = boxes()().disabled();
    <h2>{{ kind() }} Boxes</h2>
    @for (box of boxes(); track box) {
      @let name = kind() + ' box ' + ($index + 1);
      <div class="row">
        <span class="muted">{{ $index + 1 }}.</span>
        <input
          autocomplete="off"
          [placeholder]="placeholder()"
          [attr.aria-label]="name"
          [formField]="box.boxNo"
        />
        @if (removable() && $count > 1 && !isLocked) {
          <button
            appIconButton="close"
            [label]="'Remove ' + name.toLowerCase()"
            (click)="remove($index)"
          ></button>
        }
      </div>
    }
    @if (!isLocked) {
      <button type="button" class="link" (click)="add()">
        <app-icon name="add" />Add {{ kind().toLowerCase() }} box
      </button>
    }
  `,
            styles: `
    .row {
      display: flex;
      align-items: center;
      gap: var(--space-2);
    }

    .link {
      justify-self: start;
      margin-block: calc(-1 * var(--space-2));
      text-decoration: none;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var BoxListComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            BoxListComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        kind = input.required();
        boxes = input.required();
        placeholder = input('Enter the box no.');
        removable = input(true);
        add() {
            this.boxes()().value.update((boxes) => [...boxes, { boxNo: '' }]);
        }
        remove(index) {
            this.boxes()().value.update((boxes) => boxes.toSpliced(index, 1));
        }
    };
    return BoxListComponent = _classThis;
})();
export { BoxListComponent };
