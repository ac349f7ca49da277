import { Component, input } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { today } from '@services/values/dates';
import { AmountDirective } from '../ui/form/amount.directive';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
import { RupeesPipe } from '../ui/values/value-pipes';
import type { PaymentForm } from './payment-form';

/** The fields for a collected payment, with buttons for the usual amounts. */
@Component({
  selector: 'app-payment-fields',
  imports: [AmountDirective, DateFieldComponent, FieldComponent, FormField, RupeesPipe],
  templateUrl: './payment-fields.component.html',
  host: { class: 'fields' },
  styles: `
    .amounts {
      display: flex;
      gap: var(--space-2);
      margin-top: var(--space-2);
    }

    .button {
      flex: 1;
      padding: 0;
      border-radius: var(--touch);
    }
  `,
})
export class PaymentFieldsComponent {
  readonly entry = input.required<PaymentForm>();
  readonly amountArray = input<readonly string[]>([]);
  readonly referenceLabel = input('Enter UTR/Cheque No./Cash');
  readonly amountLabel = input('Amount');

  protected readonly today = today;

  protected selectAmount(amount: string): void {
    this.entry().chargeForm.amount().value.set(amount);
  }
}
