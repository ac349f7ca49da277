import { Component, effect, inject, input, untracked } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { Navigation } from '@services/navigation/navigation';
import {
  type PaymentDetailsRecord,
  paymentOf,
  SEVENTY_PERCENT_LEGS,
} from '@services/records/book-kitchen/payment-details';
import { PaymentRecords, sharePaymentParamsOf } from '@services/records/book-kitchen/payment-records';
import type { LeadInfo } from '@services/records/leads/lead';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';

/** Opens the two legs of the 70% payment, and their receipts. */
@Component({
  selector: 'app-payment-legs',
  imports: [StepRowComponent],
  host: { class: 'side-by-side' },
  template: `
    @for (from of payers; track from) {
      @let kind = legs[from];
      @let isPaid = !!paymentOf(payments.shown(), kind);
      <div class="row-with-link">
        <button
          note="70% Payment"
          [appStepRow]="kind"
          [lookup]="payments"
          [done]="isPaid"
          [status]="isPaid ? 'Collected' : 'Not Collected'"
          [disabled]="readOnly() && payments.state() === 'answered' && !isPaid"
          (click)="moveToPayment(from)"
        ></button>
        @if (isPaid && lead().CANSHOWRECEIPT === 'YES' && !user.ISDNO()) {
          <button type="button" class="link" (click)="records.generateReceipt(lead().SITE_ID, kind)">
            Generate Receipt
          </button>
        }
      </div>
    }
  `,
})
export class PaymentLegsComponent {
  readonly lead = input.required<LeadInfo>();
  readonly readOnly = input.required<boolean>();

  private readonly navigation = inject(Navigation);

  protected readonly records = inject(PaymentRecords);
  protected readonly user = inject(UserService);
  protected readonly payments = new Lookup<PaymentDetailsRecord[]>();
  protected readonly payers = ['customer', 'dealer'] as const;
  protected readonly legs = SEVENTY_PERCENT_LEGS;
  protected readonly paymentOf = paymentOf;

  constructor() {
    effect(() => {
      const { SITE_ID } = this.lead();
      untracked(() => void this.payments.renew(() => this.records.getPaymentInfo(SITE_ID, '70%')));
    });
  }

  protected async moveToPayment(from: 'customer' | 'dealer'): Promise<void> {
    await this.navigation.push('SeventyPercentPaymentPage', sharePaymentParamsOf(this.lead(), from));
  }
}
