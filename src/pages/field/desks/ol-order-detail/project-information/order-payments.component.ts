import { Component, inject, input, type OnInit } from '@angular/core';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { Toasts } from '@services/feedback/toasts';
import type { PaymentDetailsRecord, PaymentKind } from '@services/records/book-kitchen/payment-details';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Lookup } from '@services/requests/lookup';
import { amountText } from '@services/values/amounts';
import { shownDay } from '@services/values/dates';

/** The 70% payments of one kind. */
@Component({
  selector: 'app-order-payments',
  imports: [LoadFailedComponent],
  host: { role: 'group', '[attr.aria-label]': 'kind()' },
  template: `
    <h3>70% Payment ({{ kind() }})</h3>
    @if (payments.value()?.length) {
      <div class="table-card">
        <table>
          <thead>
            <tr>
              <th scope="col">UTR Number</th>
              <th scope="col">Bank</th>
              <th scope="col">Date</th>
              <th scope="col">Amount</th>
            </tr>
          </thead>
          <tbody>
            @for (payment of payments.value(); track $index) {
              <tr>
                <td class="number">{{ payment.UTR_NUMBER || '-' }}</td>
                <td>{{ payment.BANK_NAME || '-' }}</td>
                <td>{{ shownDay(payment.CREATED_AT) || '-' }}</td>
                <td>RS.{{ +amountText(payment.AMOUNT) === 0 ? '-' : payment.AMOUNT }}</td>
              </tr>
            }
          </tbody>
        </table>
      </div>
    } @else if (payments.state() !== 'failed') {
      <p class="muted">{{ payments.value() ? 'No payment recorded.' : 'Loading…' }}</p>
    }
    <app-load-failed text="The payments could not be loaded." [lookup]="payments" />
  `,
  styles: `
    :host {
      display: grid;
      align-content: start;
      gap: var(--space-2);
    }

    @media (width < 768px) {
      :host :is(th, td) {
        padding-inline: var(--space-1);
        font-size: var(--text-small);
      }

      .number {
        overflow-wrap: anywhere;
      }
    }
  `,
})
export class OrderPaymentsComponent implements OnInit {
  readonly siteId = input.required<string>();
  readonly kind = input.required<PaymentKind>();

  private readonly records = inject(PaymentRecords);
  private readonly toasts = inject(Toasts);

  protected readonly payments = new Lookup<PaymentDetailsRecord[]>();
  protected readonly shownDay = shownDay;
  protected readonly amountText = amountText;

  ngOnInit(): void {
    void this.payments.load(
      () => this.records.getPaymentInfo(this.siteId(), '70%', this.kind()),
      (failure) => this.toasts.showFailure(failure),
    );
  }
}
