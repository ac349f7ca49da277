import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { IconComponent } from '../../ui/icon/icon.component';
import { ACTION_ICONS } from './design-host';
/** The menu of a design card. It closes with the chosen action. */
let DesignMenuComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-design-menu',
            imports: [IconComponent],
            template: `
    @for (action of actions(); track action) {
      <button type="button" class="option" (click)="overlay.close(action)">
        <app-icon class="muted" [name]="icons[action]" />{{ labels()[action] }}
      </button>
    }
  `,
            styles: `
    :host {
      display: grid;
      padding-block: var(--space-1);
    }

    button {
      gap: var(--space-3);
      padding-inline: var(--space-4);

      &:hover {
        background: var(--surface-hover);
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DesignMenuComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DesignMenuComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        actions = input.required();
        labels = input.required();
        overlay = inject(OverlayRef);
        icons = ACTION_ICONS;
    };
    return DesignMenuComponent = _classThis;
})();
export { DesignMenuComponent };
