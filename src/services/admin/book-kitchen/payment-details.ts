import { inject, Injectable } from '@angular/core';
import { foundPayments } from '../../records/book-kitchen/payment-details';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { ErrorPanel } from '../requests/error-panel';
import {
  type OlderRecord,
  olderRequest,
  olderWrite,
  type RequestLook,
  type RequestOptions,
} from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { emptyPayment, type AdminPayment, type PaymentFilter } from './admin-payment';

export interface PaymentLook extends RequestOptions {
  /** Shows no alert when the request fails, for a caller that shows the failure itself. */
  silent?: boolean;
}

/** How `Writes` finds out whether the record is stored already, such as by `sites.onlyOne(…)`. */
type PaymentChecks = Pick<OlderRecord<void>, 'before' | 'find' | 'another'>;

const NEEDS = { needs: 'OK and SUCCESS' } as const;

/**
 * Reads and stores a site's payment records. Each request shows a loader, and an alert if it fails; `look`
 * can change both. After the alert it rejects with `AlreadyTold`.
 */
@Injectable({ providedIn: 'root' })
export class PaymentDetails {
  static readonly isOfEachView = true;

  private readonly request = olderRequest();
  private readonly write = olderWrite();
  private readonly api = inject(LoginApiProvider);
  private readonly errorPanel = inject(ErrorPanel);

  /** The matching records, oldest first: `find(site, { PAYMENT_VALUE: '30%', REMARKS: '' })`. */
  find(site: SiteRecord, filter: PaymentFilter, look?: PaymentLook): Promise<AdminPayment[]> {
    const options = {
      loader: 'Getting Details...',
      ...NEEDS,
      ...look,
      mayBeNone: true,
      answer: foundPayments,
    };
    return this.told(this.request(this.api.GetPaymentDetails, emptyPayment(site, filter), options), look);
  }

  /** Stores a `paymentRecord`. */
  async store(record: AdminPayment, look?: RequestLook, checks?: PaymentChecks): Promise<void> {
    const kind = `payment of ${record.TYPE_OF_PAYMENT || record.PAYMENT_VALUE}`;
    const write = { kind, operation: this.api.CreatePaymentDetails, entries: record, ...checks };
    const options = { loader: 'Submitting Details...', ...NEEDS, ...look };
    await this.told(this.write(record.SITE_ID, write, options));
  }

  private told<Answer>(answer: Promise<Answer>, look?: PaymentLook): Promise<Answer> {
    return look?.silent ? answer : answer.catch((failure: unknown) => this.errorPanel.reject(failure));
  }
}
