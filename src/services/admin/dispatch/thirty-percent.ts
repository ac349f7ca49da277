import { inject, Injectable } from '@angular/core';
import { LeadChanges } from '../../records/leads/lead-changes';
import { PaymentDetails } from '../book-kitchen/payment-details';
import type { PaymentDetailsRecord } from '../book-kitchen/payment-details-record';
import type { RequestLook } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import type { ThirtyPercentRecord } from './thirty-percent-record';

/** A site's 30% record. The lookups show the loader "Getting Details..."; all operations reject when they fail. */
@Injectable({ providedIn: 'root' })
export class ThirtyPercent {
  private readonly payments = inject(PaymentDetails);
  private readonly changes = inject(LeadChanges);

  /** As a detail reads it: a failure is not told, and a write under way is not waited for. */
  async forDetail(site: SiteRecord): Promise<ThirtyPercentRecord> {
    return (await this.payments.find(site, { PAYMENT_VALUE: '30%' }, { silent: true, after: [] }))[0];
  }

  /** As a form reads it: the filter carries `REMARKS`, and a failure is told in the error panel. */
  async forForm(site: SiteRecord): Promise<ThirtyPercentRecord> {
    return (await this.payments.find(site, { PAYMENT_VALUE: '30%', REMARKS: '' }))[0];
  }

  /** Tells `onSiteStored`, so that a reply which outlives its form still reaches the screen below. */
  async store(record: PaymentDetailsRecord, look?: RequestLook): Promise<void> {
    await this.payments.store(record, look);
    this.changes.stored({ SITE_ID: String(record.SITE_ID) });
  }
}
