import { inject, Injectable } from '@angular/core';
import { presenceOfWork, type SiteWorkItem, workItems } from '../../records/installation/site-work';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import type { OlderOperation } from '../../requests/older/operations';
import { AdminUser } from '../../session/admin-user';
import { olderRequest, olderWrite, type RequestLook, type RequestOptions } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';
import { setWorkDetails, siteWorkQuery, siteWorkRecord, workMasterQuery, type WorkRow } from './site-work';

export const GETTING_SITE_WORK: RequestLook = { loader: 'Getting Site Work...' };

/**
 * Reads and stores the installation work of a site. A read of the master, the list of all work, also rejects
 * after a refusal: without the master, no work would seem to be pending.
 */
@Injectable({ providedIn: 'root' })
export class SiteWorkRecords {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly sites = inject(Sites);
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);

  /** All work of the master, and what is done of it. `look` is for both requests without a `masterLook`. */
  async workOf(site: SiteRecord, look: RequestLook, masterLook = look): Promise<WorkRow[]> {
    const reads = [this.getSiteWorkMaster(site, masterLook), this.getSiteWorkDetails(site, look)] as const;
    return setWorkDetails(...(await Promise.all(reads)));
  }

  getSiteWorkDetails(site: SiteRecord, look: RequestLook): Promise<SiteWorkItem[]> {
    return this.list(this.api.GetSiteWorkDetails, siteWorkQuery(site), { ...look, mayBeNone: true });
  }

  /** Records the works of one day, "yyyy/MM/dd HH:mm:ss". The caller shows a failure. */
  async saveSiteWork(site: SiteRecord, works: SiteWorkItem[], workDate: string): Promise<void> {
    const dated = works.map((work) => ({ ...work, WORK_DATE: workDate }));
    await this.store(
      site.SITE_ID,
      {
        kind: 'site work',
        operation: this.api.CreateSiteWorkDetails,
        entries: siteWorkRecord(site, works, workDate, this.user.PCode()),
        ...this.sites.onlyOne(
          site,
          presenceOfWork(dated, () => this.getSiteWorkDetails(site, {})),
        ),
      },
      { loader: 'Submitting Site Work Details...', needs: 'OK and SUCCESS' },
    );
  }

  private getSiteWorkMaster(site: SiteRecord, look: RequestLook): Promise<SiteWorkItem[]> {
    return this.list(this.api.GetSiteWorkMaster, workMasterQuery(site), look);
  }

  private list(operation: OlderOperation, query: object, look: RequestOptions): Promise<SiteWorkItem[]> {
    return this.request(operation, query, { ...look, needs: 'OK and SUCCESS', answer: workItems });
  }
}
