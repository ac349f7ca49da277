import { inject, Injectable } from '@angular/core';
import { PaymentDetails } from '../book-kitchen/payment-details';
import type { SiteRecord } from '../sites/site-record';
import type { ThirtyPercentRecord } from './thirty-percent-record';

/** Reads a site's 30% record, under the loader "Getting Details...". Both lookups reject when they fail. */
@Injectable({ providedIn: 'root' })
export class ThirtyPercent {
  private readonly payments = inject(PaymentDetails);

  /** As a detail reads it: a failure is not told. */
  async forDetail(site: SiteRecord): Promise<ThirtyPercentRecord> {
    return (await this.payments.find(site, { PAYMENT_VALUE: '30%' }, { silent: true }))[0];
  }

  /** As a form reads it: the filter carries `REMARKS`, and a failure is told in the error panel. */
  async forForm(site: SiteRecord): Promise<ThirtyPercentRecord> {
    return (await this.payments.find(site, { PAYMENT_VALUE: '30%', REMARKS: '' }))[0];
  }
}
