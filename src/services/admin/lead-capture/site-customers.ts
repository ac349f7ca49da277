import { inject, Injectable } from '@angular/core';
import { customer, type CustomerRecord } from '../../records/lead-capture/customer';
import { Customers } from '../../records/lead-capture/customers';
import { CreateCustomerProvider } from '../../requests/older/small-providers';
import { holds } from '../../requests/reader';
import { convertCurrentDate } from '../../values/dates';
import { olderWrite, type RequestOptions } from '../requests/older-request';
import { site as siteReader } from '../sites/site-reader';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';

export type CustomerUpdateRecord = Pick<
  SiteRecord,
  'AGENT_CODE' | 'CUST_ID' | 'SITE_ID' | 'CRM_LEAD_NUMBER' | 'SQ_NAME' | 'BILLING_NAME'
>;

/**
 * Creates and updates the customers of sites. Both operations reject when they fail, after an alert if
 * `failure` gives that a title.
 */
@Injectable({ providedIn: 'root' })
export class SiteCustomers {
  private readonly store = olderWrite();
  private readonly api = inject(CreateCustomerProvider);
  private readonly sites = inject(Sites);
  private readonly customers = inject(Customers);

  /** Creates a customer, or updates the one with this number, who keeps what the record leaves empty. */
  async create(record: { MOBILE_NUMBER_PRIMARY: string }, options: RequestOptions): Promise<void> {
    const { MOBILE_NUMBER_PRIMARY: mobile } = record;
    const onto = (known: object = {}) => {
      const kept = Object.entries(known).filter(([name]) => Reflect.get(record, name) === '');
      return { ...record, ...Object.fromEntries(kept) };
    };
    await this.store<CustomerRecord | undefined>(
      mobile,
      {
        kind: 'customer',
        operation: this.api.createCustomerNow,
        entries: record,
        another: 'replaces',
        before: async ({ ask, isCorrection }) => {
          const known = await this.customers.find(mobile).catch(() => undefined);
          if (known?.CUSTOMER_NAME && !isCorrection && !holds(customer, known, record, ['CUSTOMER_NAME']))
            await ask(`This number belongs to ${known.CUSTOMER_NAME}. Do you want to replace these details?`);
          return known;
        },
        bodyOf: (known) => ({ ...onto(known), CREATION_DATE: convertCurrentDate() }),
        find: (known) => this.customers.isStored(mobile, onto(known), known),
      },
      options,
    );
  }

  /** Changes a site's SQ name and billing name. `recordOf` makes the record from the site as it is stored. */
  async rename(seen: SiteRecord, recordOf: (site: SiteRecord) => CustomerUpdateRecord): Promise<void> {
    await this.store<SiteRecord>(
      seen.SITE_ID,
      {
        kind: 'customer',
        operation: this.api.updateCustomer,
        entries: recordOf(seen),
        another: 'replaces',
        before: () => this.sites.stillWhere(seen),
        bodyOf: recordOf,
        find: async (site) =>
          holds(siteReader, await this.sites.reload(seen), recordOf(site), ['SQ_NAME', 'BILLING_NAME']),
        outcome: (site) => {
          const { SITE_ID, SQ_NAME, BILLING_NAME } = recordOf(site);
          return { SITE_ID, SQ_NAME: SQ_NAME ?? '', BILLING_NAME: BILLING_NAME ?? '' };
        },
      },
      { loader: 'Updating Customer Details...', failure: 'Customer update failed !' },
    );
  }
}
