import { computed, inject, signal } from '@angular/core';
import { disabled, form, required } from '@angular/forms/signals';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { BLANK_PAYMENT, type CollectedPayment } from '@services/records/payments/payment';
import { UserService } from '@services/session/user.service';
import { hasSameContent } from '@services/values/merge';
import { noneLeft } from '@services/values/none-left';
import { untilChanged } from '@services/values/until-changed';
import { amount, trimControls } from '../ui/form/rules';

type Payment = CollectedPayment & { panNo: string };

export const BLANK: Payment = { ...BLANK_PAYMENT, panNo: '' };

/** A payment of a share of the kitchen's price, as it is stored. Its day is sent separately. */
export function shareOf({ utrNo, bankName, paymentDate, amount, panNo, ...others }: Payment) {
  noneLeft(others);
  return { AMOUNT: Number(amount), BANK_NAME: bankName, UTR_NUMBER: utrNo, PAN_NUMBER: panNo };
}

/** How a form differs from the usual one, which requires reference, bank and date, and has no PAN. */
export type PaymentAsks = Partial<Record<Exclude<keyof Payment, 'amount'>, 'optional' | 'absent'>>;

interface PaymentFormSettings {
  asks?: () => PaymentAsks;
  /** Whether the bank can be left out. It is then sent as "N/A". */
  bankOptional?: boolean;
  firstDate?: () => string;
  /** Whether the fields are disabled. For D&O users they always are. */
  disabled?: () => boolean;
}

/** The form of a collected payment. Create it in the host's class, and hand it to `<app-payment-fields>`. */
export class PaymentForm {
  private readonly user = inject(UserService);
  private readonly payment = untilChanged(() => this.blank());

  readonly asks = computed((): PaymentAsks => ({ panNo: 'absent', ...this.settings.asks?.() }));
  /** Whether the user has tried to submit. Most messages show only from then on. */
  readonly submitted = signal(false);
  readonly chargeForm = form(this.payment, (path) => {
    disabled(path, { when: () => this.user.ISDNO() || !!this.settings.disabled?.() });
    required(path.utrNo, { message: 'Please Enter Value.', when: () => !this.asks().utrNo });
    required(path.bankName, {
      message: 'Please Enter Bank Name.',
      when: () => !this.settings.bankOptional && !this.asks().bankName,
    });
    required(path.paymentDate, {
      message: 'Please Select Payment Date.',
      when: () => !this.asks().paymentDate,
    });
    required(path.amount, { message: 'Please Enter Amount.' });
    amount(path.amount);
  });

  constructor(private readonly settings: PaymentFormSettings = {}) {
    askBeforeLeaving(() => !this.chargeForm().disabled() && !hasSameContent(this.payment(), this.blank()), {
      name: 'the payment',
    });
  }

  clear(): void {
    this.submitted.set(false);
    this.payment.set(this.blank());
  }

  /** Tidies the entries for a submit, and gives them as they are to be sent. They may still be invalid. */
  prepare(): Payment {
    const { utrNo, bankName, panNo } = this.chargeForm;
    this.submitted.set(true);
    trimControls(utrNo, bankName, panNo);
    if (this.settings.bankOptional) bankName().value.update((name) => name || 'N/A');
    return this.payment();
  }

  private blank(): Payment {
    return { ...BLANK, paymentDate: this.settings.firstDate?.() ?? '' };
  }
}
