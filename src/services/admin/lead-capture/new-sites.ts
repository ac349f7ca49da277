import { inject, Injectable } from '@angular/core';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { GetCreatedLeadsProvider } from '../../requests/older/small-providers';
import { holds, list } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { LEADS } from '../../writes/changes';
import { AGAIN } from '../../writes/writes';
import { olderRequest, olderWrite, type RequestOptions } from '../requests/older-request';
import { siteSearch } from '../sites/site-query';
import { site } from '../sites/site-reader';
import type { SiteRecord } from '../sites/site-record';

/** A site to create. `CUST_ID` is the mobile number of its customer. */
interface NewSite {
  CUST_ID: string;
  PROJECT_TYPE: string;
  SQ_NAME: string;
}

/** Stores new sites, and leads for the company's other units. Each operation rejects when it fails. */
@Injectable({ providedIn: 'root' })
export class NewSites {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly api = inject(LoginApiProvider);
  private readonly lookups = inject(GetCreatedLeadsProvider);
  private readonly user = inject(AdminUser);

  /**
   * Creates a site, and asks first if the customer already has one like it. A caller that is already reading
   * the customer's sites passes that read as `known`.
   */
  async create(record: NewSite, options: RequestOptions, known?: Promise<SiteRecord[]>): Promise<void> {
    const { CUST_ID, PROJECT_TYPE, SQ_NAME } = record;
    const isLike = (other: SiteRecord) =>
      other.CURRENT_STAGE === 'LEAD_CREATION' &&
      other.PROJECT_TYPE === PROJECT_TYPE &&
      holds(site, other, { SQ_NAME });
    await this.store<Set<string>>(
      CUST_ID,
      {
        kind: 'site',
        operation: this.api.CreateSiteNow,
        entries: record,
        before: async ({ ask }) => {
          const sites = await (known ?? this.of(CUST_ID));
          if (sites.some(isLike)) await ask(AGAIN);
          return new Set(sites.map(({ SITE_ID }) => SITE_ID));
        },
        // The app doesn't know the new id, so it looks for a site like this that wasn't there before.
        find: async (known) => {
          const others = (await this.of(CUST_ID)).filter(({ SITE_ID }) => !known.has(SITE_ID));
          return others.some(isLike);
        },
        lists: [LEADS],
      },
      options,
    );
  }

  /** Sends a site to another unit. No service tells which sites were sent, so this can't be looked up. */
  async sendExisting(record: { SITE_ID: string }, options: RequestOptions): Promise<void> {
    await this.store(
      record.SITE_ID,
      { kind: 'cross lead', operation: this.api.sendExistingCrossLead, entries: record },
      options,
    );
  }

  async sendNew(record: { CUSTOMER_MOBILE: string }, options: RequestOptions): Promise<void> {
    await this.store(
      record.CUSTOMER_MOBILE,
      { kind: 'cross lead', operation: this.api.sendNewCrossLead, entries: record },
      options,
    );
  }

  /** Reads the sites of the customer with this mobile number. */
  of(mobile: string): Promise<SiteRecord[]> {
    const query = siteSearch(this.user.USERID(), 'MOBILE_NUMBER_PRIMARY', mobile);
    return this.request(this.lookups.searchSiteNow, query, { mayBeNone: true, answer: list(site) });
  }
}
