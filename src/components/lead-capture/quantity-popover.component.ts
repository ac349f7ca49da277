import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot, maxLength, pattern, required } from '@angular/forms/signals';
import { numberPattern } from '@services/values/patterns';
import { OverlayRef } from '@services/views/overlays';
import { FieldComponent } from '../ui/form/field.component';

/** Asks how many of a project type a new lead is for. */
@Component({
  selector: 'app-quantity-popover',
  imports: [FieldComponent, FormField, FormRoot],
  template: `
    <form class="sheet" [formRoot]="quantityForm" (submit)="submit()">
      <app-field label="Quantity" [showMessages]="submitted()">
        <input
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
})
export class QuantityPopoverComponent {
  private readonly overlay = inject(OverlayRef);

  protected readonly submitted = signal(false);
  protected readonly quantityForm = form(signal({ quantity: '' }), ({ quantity }) => {
    required(quantity, { message: 'Please Enter Quantity.' });
    pattern(quantity, numberPattern, { message: 'Please Enter Valid Quantity.' });
    maxLength(quantity, 2);
  });

  protected submit(): void {
    this.submitted.set(true);
    if (this.quantityForm().valid()) this.cancel('submit');
  }

  protected cancel(from: 'submit' | 'cancel'): void {
    this.overlay.close({ from, quantity: this.quantityForm.quantity().value() });
  }
}
