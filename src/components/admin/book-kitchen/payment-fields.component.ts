import { Component, computed, input, model } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import type { AdminPayment } from '@services/admin/book-kitchen/admin-payment';
import { NO_PAYMENT_ENTRIES, type PaymentEntries } from '@services/admin/book-kitchen/payment-entries';
import { rupees } from '@services/values/amounts';
import { firstDayOfYear, today, writeDate } from '@services/values/dates';
import { AmountDirective } from '../../ui/form/amount.directive';
import { DateFieldComponent } from '../../ui/form/date-field.component';
import { FieldComponent } from '../../ui/form/field.component';
import { amount } from '../../ui/form/rules';

const YEARS_BACK = 3;

/**
 * The fields for a payment's reference, bank, date and amount. If a payment is `stored`, they only show it.
 * `paymentChecks` and `paymentMembers` work on these entries.
 *
 *     <app-payment-fields [(entries)]="entries" [stored]="record()" />
 */
@Component({
  selector: 'app-payment-fields',
  imports: [AmountDirective, DateFieldComponent, FieldComponent, FormField],
  template: `
    @if (storedValues(); as values) {
      <dl class="facts">
        @for (row of values; track row.label) {
          <div>
            <dt>{{ row.label }}</dt>
            <dd>{{ row.value || '–' }}</dd>
          </div>
        }
      </dl>
    } @else {
      <div class="fields">
        <app-field
          label="UTR/Cheque No./Cash"
          [mandatory]="true"
          [class.may-be-empty]="required()?.includes('chequeNo') === false"
        >
          <input placeholder="Enter UTR/Cheque No./Cash" autocomplete="off" [formField]="form.chequeNo" />
        </app-field>
        <app-field
          label="Bank Name"
          [mandatory]="true"
          [class.may-be-empty]="required()?.includes('bankName') === false"
        >
          <input placeholder="Enter Bank Name" [formField]="form.bankName" />
        </app-field>
        <app-field label="Payment Date" [mandatory]="true">
          <app-date-field
            format="slashes"
            placeholder="DD/MMM/YYYY"
            [earliest]="minDate"
            [latest]="currentDate"
            [formField]="form.date"
          />
        </app-field>
        <app-field label="Amount" [mandatory]="true">
          <input appAmount placeholder="Enter Amount" [formField]="form.amount" />
        </app-field>
      </div>
    }
  `,
})
export class PaymentFieldsComponent {
  readonly entries = model(NO_PAYMENT_ENTRIES);
  readonly stored = input<AdminPayment>();
  /** The entries that must be filled, if not all. The others have the mandatory mark too, but may stay empty. */
  readonly required = input<readonly (keyof PaymentEntries)[]>();
  /** How a stored payment's day is written. */
  readonly storedDatePattern = input('dd-MMM-yyyy');

  protected readonly form = form(this.entries, (path) => amount(path.amount));
  protected readonly currentDate = today;
  protected readonly minDate = () => firstDayOfYear(-YEARS_BACK);
  protected readonly storedValues = computed(() => {
    const payment = this.stored();
    return (
      payment && [
        { label: 'UTR/Cheque No./Cash', value: payment.UTR_NUMBER },
        { label: 'Bank Name', value: payment.BANK_NAME },
        { label: 'Payment Date', value: writeDate(payment.CHEQUE_DATE, this.storedDatePattern()) },
        { label: 'Amount', value: rupees(payment.AMOUNT) },
      ]
    );
  });
}
