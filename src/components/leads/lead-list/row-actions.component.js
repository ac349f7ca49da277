import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
let RowActionsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-row-actions',
            imports: [IconButtonComponent],
            template: `
    @for (action of actions(); track $index) {
      @let look = action.look(row());
      <button
        [appIconButton]="look.icon"
        [label]="look.label"
        [class]="look.style"
        (click)="action.run(row(), $event)"
      ></button>
    }
  `,
            styles: `
    :host {
      display: flex;
      justify-content: end;
    }

    .chat {
      color: var(--chat);
    }

    .marked {
      color: var(--accent);
    }

    .unread::after {
      position: absolute;
      top: 9px;
      right: 9px;
      width: 10px;
      height: 10px;
      border-radius: 50%;
      background: var(--counter);
      content: '';
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RowActionsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RowActionsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        row = input.required();
        actions = input.required();
    };
    return RowActionsComponent = _classThis;
})();
export { RowActionsComponent };
