import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { IconComponent } from '../../ui/icon/icon.component';
/** The menu of a site's card, with its one entry. */
let LostOfferComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-lost-offer',
            imports: [IconComponent],
            template: `
    <button type="button" class="option" data-autofocus (click)="overlay.close(true)">
      <app-icon name="delete" />Move to Lost lead ?
    </button>
  `,
            styles: `
    button {
      width: 100%;
      padding: var(--space-1) var(--space-4);
      color: var(--danger);
      font-weight: 600;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LostOfferComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LostOfferComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        overlay = inject(OverlayRef);
    };
    return LostOfferComponent = _classThis;
})();
export { LostOfferComponent };
