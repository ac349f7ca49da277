import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../../../device/device-storage';
import { ANY_PLACE } from '../../../records/leads/place';
import { LoginApiProvider } from '../../../requests/older/login-api.provider';
import { byName, id, list, record } from '../../../requests/reader';
import { AdminUser } from '../../../session/admin-user';
import { environment } from '../../../settings/environment';
import { convertCurrentDate } from '../../../values/dates';
import { olderRequest, olderWrite, type RequestLook } from '../../requests/older-request';
import { siteQuery } from '../../sites/site-query';
import type { SiteRecord } from '../../sites/site-record';
import { Sites } from '../../sites/sites';
import { isSameForm, loadForm } from './krf-form';
import type { KrfRecord, KrfSections } from './krf-record';

const answers = list(byName(id));
const krf = record({
  KITCHEN_INFO: answers,
  COOKING_ZONE: answers,
  WET_ZONE: answers,
  DRY_ZONE: answers,
  OTHER: answers,
});

const LIMIT = { limit: 40_000 };

/**
 * Reads and stores the kitchen requirement forms (KRF). When a request fails, it shows an alert and rejects;
 * only `read` shows none.
 */
@Injectable({ providedIn: 'root' })
export class KrfRecords {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly sites = inject(Sites);
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly storage = inject(DeviceStorage);

  /** Reads a site's form. Gives nothing while the site has none. */
  KRFDetails(site: SiteRecord): Promise<Partial<KrfSections> | undefined> {
    return this.read(site, { ...LIMIT, loader: 'Fetching KRF...', failure: 'KRF fetching failed !' });
  }

  /** Reads a site's form without a loader or an alert, unless `look` names them. */
  async read(site: SiteRecord, look?: RequestLook): Promise<Partial<KrfSections> | undefined> {
    const query = siteQuery.requirementForm(this.user.USERID(), site);
    const options = { ...look, mayBeNone: true, answer: list(krf) };
    return (await this.request(this.api.GetKRFNow, query, options))[0];
  }

  /** Makes the record of a site's form, and keeps it on the device in place of the last one. */
  keep(site: SiteRecord, sections: KrfSections): KrfRecord {
    const record = {
      APP_ID: environment.APP_NAME,
      CREATION_DATE: convertCurrentDate(),
      APP_VERSION: environment.APP_VERSION,
      SITE_ID: site.SITE_ID,
      CUST_ID: site.CUST_ID ?? '',
      AGENT_CODE: this.user.USERID(),
      PCODE: this.user.PCode(),
      ...sections,
    };
    this.storage.set({ KRF: JSON.stringify(record) }).catch(() => undefined);
    return record;
  }

  /**
   * Stores a form. `sectionsOver` makes its sections from those that are stored right before, so that a
   * colleague's answers stay.
   */
  async pushKRFNow(
    site: SiteRecord,
    record: KrfRecord,
    sectionsOver: (stored?: Partial<KrfSections>) => KrfSections,
  ): Promise<void> {
    await this.store<KrfSections>(
      site.SITE_ID,
      {
        kind: 'requirement form',
        operation: this.api.addKRFNow,
        entries: record,
        another: 'replaces',
        before: async () => {
          const [stored] = await Promise.all([this.read(site), this.sites.stillWhere(site, ANY_PLACE)]);
          return sectionsOver(stored);
        },
        bodyOf: (sections) => ({ ...record, ...sections }),
        find: async (sections) => {
          return isSameForm(loadForm(await this.read(site)), loadForm(sections));
        },
      },
      {
        ...LIMIT,
        loader: 'Updating KRF...',
        failure: 'KRF form failed to update. Please try again.',
      },
    );
  }
}
