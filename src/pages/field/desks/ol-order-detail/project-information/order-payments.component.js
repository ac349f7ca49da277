import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { Toasts } from '@services/feedback/toasts';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Lookup } from '@services/requests/lookup';
import { shownDay } from '@services/values/dates';
/** The 70% payments of one kind. */
let OrderPaymentsComponent = (() => {
    let _classDecorators = [Component({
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
                <td>RS.{{ payment.AMOUNT || '-' }}</td>
              </tr>
            }
          </tbody>
        </table>
      </div>
    } @else if (payments.state() === 'failed') {
      <app-load-failed text="The payments could not be loaded." [inline]="true" (retry)="payments.retry()" />
    } @else {
      <p class="muted">{{ payments.value() ? 'No payment recorded.' : 'Loading…' }}</p>
    }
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderPaymentsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderPaymentsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        siteId = input.required();
        kind = input.required();
        records = inject(PaymentRecords);
        toasts = inject(Toasts);
        payments = new Lookup();
        shownDay = shownDay;
        ngOnInit() {
            void this.payments.load(() => this.records.getPaymentInfo(this.siteId(), '70%', this.kind()), (failure) => this.toasts.showFailure(failure));
        }
    };
    return OrderPaymentsComponent = _classThis;
})();
export { OrderPaymentsComponent };
