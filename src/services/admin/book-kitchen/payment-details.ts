import { inject, Injectable } from '@angular/core';
import { foundPayments } from '../../records/book-kitchen/payment-details';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import type { OlderOperation } from '../../requests/older/operations';
import { ErrorPanel } from '../requests/error-panel';
import { olderRequest, type RequestLook, type RequestOptions } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { emptyPayment, type PaymentDetailsRecord, type PaymentFilter } from './payment-details-record';

interface PaymentLook extends RequestOptions {
  /** For a caller that shows a failed state in place of the panel. */
  silent?: boolean;
}

/**
 * A site's payment records. Each request has its usual loader and tells its failure, unless the `look` names another
 * loader or the title of the alert. Then it rejects with `AlreadyTold`.
 */
@Injectable({ providedIn: 'root' })
export class PaymentDetails {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly errorPanel = inject(ErrorPanel);

  /** The matching records, oldest first: `find(site, { PAYMENT_VALUE: '30%', REMARKS: '' })`. */
  find(site: SiteRecord, filter: PaymentFilter, look?: PaymentLook): Promise<PaymentDetailsRecord[]> {
    const query = this.send(this.api.GetPaymentDetails, emptyPayment(site, filter), {
      loader: 'Getting Details...',
      after: [this.api.CreatePaymentDetails],
      ...look,
    });
    return this.told(query.then(answerOf(foundPayments)).catch(noneIfNotFound), look);
  }

  /** Stores a `paymentRecord`. */
  async store(record: PaymentDetailsRecord, look?: RequestLook): Promise<void> {
    await this.told(
      this.send(this.api.CreatePaymentDetails, record, { loader: 'Submitting Details...', ...look }),
    );
  }

  private send(operation: OlderOperation, record: PaymentDetailsRecord, look: PaymentLook) {
    return this.request(operation, record, { needs: 'OK and SUCCESS', ...look });
  }

  private told<Answer>(answer: Promise<Answer>, look?: PaymentLook): Promise<Answer> {
    return look?.silent ? answer : answer.catch((failure: unknown) => this.errorPanel.reject(failure));
  }
}
