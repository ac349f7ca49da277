import { inject, Injectable } from '@angular/core';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import type { OlderOperation } from '../../requests/older/operations';
import { rows } from '../../requests/replies';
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
  async find(site: SiteRecord, filter: PaymentFilter, look?: PaymentLook): Promise<PaymentDetailsRecord[]> {
    const reply = await this.send<{ PAYMENT_DETAILS?: (PaymentDetailsRecord | null)[] }[]>(
      this.api.GetPaymentDetails,
      emptyPayment(site, filter),
      { loader: 'Getting Details...', after: [this.api.CreatePaymentDetails], ...look },
    );
    const records = rows(reply)[0]?.PAYMENT_DETAILS;
    return Array.isArray(records) ? records.filter((record) => !!record) : [];
  }

  /** Stores a `paymentRecord`. */
  async store(record: PaymentDetailsRecord, look?: RequestLook): Promise<void> {
    await this.send(this.api.CreatePaymentDetails, record, { loader: 'Submitting Details...', ...look });
  }

  private async send<Data>(operation: OlderOperation, record: PaymentDetailsRecord, look: PaymentLook) {
    try {
      return await this.request<Data>(operation, record, { needs: 'OK and SUCCESS', ...look });
    } catch (failure) {
      if (look.silent) throw failure;
      return this.errorPanel.reject(failure);
    }
  }
}
