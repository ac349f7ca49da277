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

/** Of its customer, a new site has only the number. */
interface NewSite {
  CUST_ID: string;
  PROJECT_TYPE: string;
  SQ_NAME: string;
}

/** What the sales people capture: new sites, and leads for the company's other units. A failure rejects. */
@Injectable({ providedIn: 'root' })
export class NewSites {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly api = inject(LoginApiProvider);
  private readonly lookups = inject(GetCreatedLeadsProvider);
  private readonly user = inject(AdminUser);

  /** The customer's sites tell whether there is one like it. A caller that has them on their way passes them as `known`. */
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
        record,
        before: async ({ ask }) => {
          const sites = await (known ?? this.of(CUST_ID));
          if (sites.some(isLike)) await ask(AGAIN);
          return new Set(sites.map(({ SITE_ID }) => SITE_ID));
        },
        // The service gives the id: it is the customer's site that wasn't there before.
        find: async (known) => {
          const others = (await this.of(CUST_ID)).filter(({ SITE_ID }) => !known.has(SITE_ID));
          return others.some(isLike);
        },
        lists: [LEADS],
      },
      options,
    );
  }

  /** Passes a site on. The services don't tell which ones have been sent. */
  async sendExisting(record: { SITE_ID: string }, options: RequestOptions): Promise<void> {
    await this.store(
      record.SITE_ID,
      { kind: 'cross lead', operation: this.api.sendExistingCrossLead, record },
      options,
    );
  }

  async sendNew(record: { CUSTOMER_MOBILE: string }, options: RequestOptions): Promise<void> {
    await this.store(
      record.CUSTOMER_MOBILE,
      { kind: 'cross lead', operation: this.api.sendNewCrossLead, record },
      options,
    );
  }

  /** The sites of the customer with this number. */
  of(mobile: string): Promise<SiteRecord[]> {
    const query = siteSearch(this.user.USERID(), 'MOBILE_NUMBER_PRIMARY', mobile);
    return this.request(this.lookups.searchSiteNow, query, { mayBeNone: true, answer: list(site) });
  }
}
