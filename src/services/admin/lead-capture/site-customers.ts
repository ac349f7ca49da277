import { inject, Injectable } from '@angular/core';
import { LeadChanges, sameValue } from '../../records/leads/lead-changes';
import { CreateCustomerProvider } from '../../requests/older/small-providers';
import { FOUND } from '../../requests/replies';
import { convertCurrentDate } from '../../values/dates';
import { olderWrite, type RequestOptions } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';

export type CustomerUpdateRecord = Pick<
  SiteRecord,
  'AGENT_CODE' | 'CUST_ID' | 'SITE_ID' | 'CRM_LEAD_NUMBER' | 'SQ_NAME' | 'BILLING_NAME'
>;

/** The customers behind the sites. Both operations tell a failure that has a title, and reject. */
@Injectable({ providedIn: 'root' })
export class SiteCustomers {
  private readonly store = olderWrite();
  private readonly api = inject(CreateCustomerProvider);
  private readonly sites = inject(Sites);
  private readonly changes = inject(LeadChanges);

  /** Sent again, the record updates the customer with that number, so nobody needs to look whether it is stored. */
  async create(customer: { MOBILE_NUMBER_PRIMARY: string }, options: RequestOptions): Promise<void> {
    const write = {
      kind: 'customer',
      operation: this.api.createCustomerNow,
      record: customer,
      replaces: true,
      bodyOf: () => ({ ...customer, CREATION_DATE: convertCurrentDate() }),
      find: () => Promise.resolve(undefined),
    };
    await this.store(customer.MOBILE_NUMBER_PRIMARY, write, options);
  }

  /** Changes the names on a site. `recordOf` makes the record from the site as it is stored by then. */
  async rename(seen: SiteRecord, recordOf: (site: SiteRecord) => CustomerUpdateRecord): Promise<void> {
    let record = recordOf(seen);
    await this.store<SiteRecord>(
      seen.SITE_ID,
      {
        kind: 'customer',
        operation: this.api.updateCustomer,
        record,
        replaces: true,
        before: () => this.sites.stillWhere(seen),
        bodyOf: (site) => (record = recordOf(site)),
        find: async () => {
          const now = await this.sites.reload(seen);
          const isStored = (['SQ_NAME', 'BILLING_NAME'] as const).every((name) =>
            sameValue(now?.[name], record[name]),
          );
          return isStored ? FOUND : undefined;
        },
      },
      { loader: 'Updating Customer Details...', failure: 'Customer update failed !' },
    );
    const { SITE_ID, SQ_NAME, BILLING_NAME } = record;
    this.changes.stored({ SITE_ID, SQ_NAME: SQ_NAME ?? '', BILLING_NAME: BILLING_NAME ?? '' });
  }
}
