import { Component, model } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { PaymentFieldsComponent } from '@components/admin/book-kitchen/payment-fields.component';
import { AmountDirective } from '@components/ui/form/amount.directive';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NO_PAYMENT, type Payment, PAYMENT_OPTIONS } from './entries';

/** The fields in which a designer enters the 30% payment. */
@Component({
  selector: 'app-payment-entry',
  imports: [AmountDirective, ChoiceComponent, FieldComponent, FormField, PaymentFieldsComponent],
  host: { class: 'card' },
  template: `
    <h2 class="required">Payment Details (30%)</h2>
    <app-choice
      aria-label="Payment Type"
      [options]="options"
      [value]="payment().paymentType"
      (valueChange)="paymentOptionChoosen($event)"
    />
    @switch (payment().paymentType) {
      @case ('Customer To Zivav') {
        <app-payment-fields [(entries)]="form.paid().value" />
      }
      @case ('Debit From Dealer') {
        <div class="fields">
          <app-field label="Amount Debit from Dealer" [mandatory]="true">
            <input appAmount placeholder="Enter Amount" [formField]="form.debitamount" />
          </app-field>
        </div>
      }
    }
  `,
})
export class PaymentEntryComponent {
  readonly payment = model.required<Payment>();

  protected readonly form = form(this.payment);
  protected readonly options = PAYMENT_OPTIONS;

  protected paymentOptionChoosen(option: string): void {
    const paymentType = option as Payment['paymentType'];
    this.payment.update(({ debitamount }) => ({ ...NO_PAYMENT, paymentType, debitamount }));
  }
}
