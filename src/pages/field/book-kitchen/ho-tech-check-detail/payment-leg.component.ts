import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { disabled, form, FormField, hidden, required } from '@angular/forms/signals';
import { AmountDirective } from '@components/ui/form/amount.directive';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { amount } from '@components/ui/form/rules';
import { IconComponent } from '@components/ui/icon/icon.component';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { PaymentDetailsRecord, PaymentKind } from '@services/records/book-kitchen/payment-details';
import { PAYMENT_CAPTURED, PaymentRecords } from '@services/records/book-kitchen/payment-records';
import type { LeadInfo } from '@services/records/leads/lead';
import { UserService } from '@services/session/user.service';
import { amountText } from '@services/values/amounts';
import { backEndDate, daysAgo, today } from '@services/values/dates';
import { hasSameContent, mergeEntries } from '@services/values/merge';
import { UNREAD } from '@services/values/needs';
import { submitter } from '@services/writes/submitter';

interface Leg {
  paymentDate: string;
  amount: string;
}

/** One leg of the 70% payment in short: the customer's has a day and an amount, the dealer's only a day. */
@Component({
  selector: 'app-payment-leg',
  imports: [
    AmountDirective,
    ByButtonOnlyDirective,
    DateFieldComponent,
    FieldComponent,
    FormField,
    IconComponent,
    NeedsDirective,
  ],
  templateUrl: './payment-leg.component.html',
  host: { class: 'card', role: 'region', '[attr.aria-label]': 'kind()' },
})
export class PaymentLegComponent {
  readonly lead = input.required<LeadInfo>();
  readonly kind = input.required<PaymentKind>();
  readonly paid = input<PaymentDetailsRecord>();
  /**
   * Whether the payments have been read, so that a leg which isn't `paid` is known to be open. It stays true
   * while they are read again.
   */
  readonly isKnown = input.required<boolean>();
  readonly readOnly = input.required<boolean>();

  private readonly submit = submitter();
  private readonly isCustomers = computed(() => this.kind() === 'Customer to Dealer');

  protected readonly records = inject(PaymentRecords);
  protected readonly user = inject(UserService);
  protected readonly UNREAD = UNREAD;
  protected readonly today = today;
  protected readonly earliest = () => daysAgo(this.isCustomers() ? 6 : 1);
  private readonly stored = computed(() => {
    const paid = this.paid();
    return {
      paymentDate: paid ? backEndDate(paid.CHEQUE_DATE) : today(),
      amount: amountText(paid?.AMOUNT),
    };
  });
  private readonly entry = linkedSignal<Leg, Leg>({
    source: () => this.stored(),
    computation: (now, before) =>
      before && !this.paid() ? mergeEntries(before.value, before.source, now) : now,
  });
  protected readonly form = form(this.entry, (path) => {
    disabled(path, { when: () => !!this.paid() || !this.isKnown() || this.readOnly() });
    hidden(path.amount, { when: () => !this.isCustomers() });
    required(path.paymentDate, { message: 'Please Select Payment Date.' });
    required(path.amount, { message: 'Please Enter Amount.' });
    amount(path.amount);
  });

  constructor() {
    askBeforeLeaving(() => !this.form().disabled() && !hasSameContent(this.entry(), this.stored()), {
      name: 'the payment',
      discard: () => this.entry.set(this.stored()),
    });
  }

  protected submitPayment(): void {
    const lead = this.lead();
    const { paymentDate, amount } = this.entry();
    const fields = {
      ...(this.isCustomers() ? { AMOUNT: Number(amount), BANK_NAME: 'N/A' } : { AMOUNT: '0' }),
      DEALER_NAME: this.user.dealerName(lead.AGENT_CODE),
    };
    void this.submit({
      form: this.form,
      send: () => this.records.createPayment(lead, this.kind(), paymentDate, fields, lead),
      toast: PAYMENT_CAPTURED,
    });
  }
}
