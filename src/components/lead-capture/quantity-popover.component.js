import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot, maxLength, pattern, required } from '@angular/forms/signals';
import { OverlayRef } from '@services/feedback/overlays';
import { numberPattern } from '@services/values/patterns';
import { FieldComponent } from '../ui/form/field.component';
/** Asks how many of a project type a new lead is for. */
let QuantityPopoverComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-quantity-popover',
            imports: [FieldComponent, FormField, FormRoot],
            template: `
    <form class="sheet" [formRoot]="quantityForm" (submit)="submit()">
      <app-field label="Quantity" [showMessages]="submitted()">
        <input
          data-autofocus
          autocomplete="off"
          inputmode="decimal"
          placeholder="Enter Quantity"
          [formField]="quantityForm.quantity"
        />
      </app-field>
      <div class="sheet-buttons">
        <button type="button" class="button" (click)="cancel('cancel')">Cancel</button>
        <button type="submit" class="button primary">Submit</button>
      </div>
    </form>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QuantityPopoverComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QuantityPopoverComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        overlay = inject(OverlayRef);
        submitted = signal(false);
        quantityForm = form(signal({ quantity: '' }), ({ quantity }) => {
            required(quantity, { message: 'Please Enter Quantity.' });
            pattern(quantity, numberPattern, { message: 'Please Enter Valid Quantity.' });
            maxLength(quantity, 2);
        });
        submit() {
            this.submitted.set(true);
            if (this.quantityForm().valid())
                this.cancel('submit');
        }
        cancel(from) {
            this.overlay.close({ from, quantity: this.quantityForm.quantity().value() });
        }
    };
    return QuantityPopoverComponent = _classThis;
})();
export { QuantityPopoverComponent };
