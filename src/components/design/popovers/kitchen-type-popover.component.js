import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { ChoiceComponent } from '../../ui/form/choice.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** Which of the dealer's designing options a new design is drawn in. */
let KitchenTypePopoverComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-kitchen-type-popover',
            imports: [ChoiceComponent, IconButtonComponent],
            template: `
    <div class="heading-row">
      <h2>Select Kitchen Type</h2>
      <button appIconButton="close" label="Close" (click)="overlay.close({ from: 'backdrop' })"></button>
    </div>
    <app-choice
      aria-label="Kitchen type"
      [options]="data().availableOptions"
      [stacked]="true"
      [(value)]="selectedoption"
    />
    <button type="button" class="button primary" (click)="submit()">Submit</button>
  `,
            host: { class: 'sheet' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var KitchenTypePopoverComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            KitchenTypePopoverComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        overlay = inject(OverlayRef);
        selectedoption = signal('');
        submit() {
            this.overlay.close({ from: 'submit', selectedOption: this.selectedoption() });
        }
    };
    return KitchenTypePopoverComponent = _classThis;
})();
export { KitchenTypePopoverComponent };
