import { inject, Injectable } from '@angular/core';
import { payment } from '../../records/book-kitchen/payment-details';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { holds } from '../../requests/reader';
import { isAbsent } from '../../values/held';
import type { AdminPayment } from '../book-kitchen/admin-payment';
import { PaymentDetails } from '../book-kitchen/payment-details';
import { olderWrite, type RequestLook } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';
import type { ThirtyPercentRecord } from './thirty-percent-record';

/** The members by which a stored entry is recognised. The first is filled once the entry is saved. */
const ENTRIES = {
  payment: ['TYPE_OF_PAYMENT', 'AMOUNT'],
  instruction: ['ADDRESS'],
  'dispatch date': ['PLANNED_DISPATCH_DATE'],
} as const;

/**
 * Reads and stores a site's 30% record. The lookups show the loader "Getting Details..."; all operations
 * reject when they fail.
 */
@Injectable({ providedIn: 'root' })
export class ThirtyPercent {
  static readonly isOfEachView = true;

  private readonly payments = inject(PaymentDetails);
  private readonly store = olderWrite();
  private readonly sites = inject(Sites);
  private readonly api = inject(LoginApiProvider);

  /** Reads the record for a detail screen, which shows a failure by itself: so there is no alert. */
  async forDetail(site: SiteRecord): Promise<ThirtyPercentRecord> {
    return (await this.payments.find(site, { PAYMENT_VALUE: '30%' }, { silent: true }))[0];
  }

  /** Reads the record for a form: with `REMARKS` in the filter, and with an alert if that fails. */
  async forForm(site: SiteRecord): Promise<ThirtyPercentRecord> {
    return (await this.payments.find(site, { PAYMENT_VALUE: '30%', REMARKS: '' }))[0];
  }

  /**
   * Saves one of the three entries, unless a colleague has saved it meanwhile. `bodyOf` makes the body from
   * the record as it is stored right before.
   */
  async add(
    site: SiteRecord,
    entry: keyof typeof ENTRIES,
    bodyOf: (stored: ThirtyPercentRecord) => AdminPayment,
    look?: RequestLook,
  ): Promise<void> {
    const members = ENTRIES[entry];
    const record = bodyOf(undefined);
    let row: ThirtyPercentRecord;
    await this.store(
      site.SITE_ID,
      {
        kind: entry,
        operation: this.api.CreatePaymentDetails,
        entries: record,
        another: 'replaces',
        bodyOf: () => bodyOf(row),
        ...this.sites.onlyOne(site, {
          existing: async () => {
            const look = { silent: true, loader: undefined };
            [row] = await this.payments.find(site, { PAYMENT_VALUE: '30%' }, look);
            return isAbsent(row?.[members[0]]) ? undefined : row;
          },
          isOurs: (stored) => holds(payment, stored, record, members),
          mayBeCorrected: true,
        }),
      },
      { loader: 'Submitting Details...', needs: 'OK and SUCCESS', ...look },
    );
  }
}
