import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { paidSiteOf, SharePaymentComponent } from '@components/book-kitchen/share-payment.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { THIRTY_PERCENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { type PaidSite, PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Lookup } from '@services/requests/lookup';

/**
 * Records the 30% payment while the kitchen is made. The dealer's balance is only shown: a debit is possible
 * even if it is too low.
 */
@Component({
  selector: 'page-thirty-percent-payment',
  imports: [LoadFailedComponent, SharePaymentComponent],
  template: `
    <app-share-payment heading="30% Payment Collections" [site]="site()" [kind]="kinds[from()]">
      @let isShort = sufficientMsg() === 'Insufficient Dealer Balance';
      @if (isShort || sufficientMsg() === 'Sufficient Dealer Balance') {
        <p>
          <span class="badge" [class.overdue]="isShort">{{ sufficientMsg() }}</span>
        </p>
      }
      <app-load-failed text="The dealer's balance could not be checked." [lookup]="balance" />
    </app-share-payment>
  `,
})
export class ThirtyPercentPaymentPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input<string>();
  readonly from = input.required<'customer' | 'dealer'>();
  readonly customerName = input('');
  readonly soNumber = input<string>();
  readonly crmNumber = input('');
  readonly agentCode = input.required<string>();

  private readonly records = inject(PaymentRecords);

  protected readonly kinds = THIRTY_PERCENT_KINDS;
  protected readonly site = computed((): PaidSite => paidSiteOf(this));
  protected readonly balance = new Lookup<string>();
  protected readonly sufficientMsg = this.balance.value;

  ngOnInit(): void {
    void this.balance.load(() => this.records.getOsCheck(this.leadId(), this.agentCode()));
  }
}
