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

/** The installation work of a site. A refusal rejects too: without the master nothing would be pending. */
@Injectable({ providedIn: 'root' })
export class SiteWorkRecords {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly sites = inject(Sites);
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);

  /** The master merged with what is recorded. `look` holds for both requests, unless the master gets its own. */
  async workOf(site: SiteRecord, look: RequestLook, masterLook = look): Promise<WorkRow[]> {
    const reads = [this.getSiteWorkMaster(site, masterLook), this.getSiteWorkDetails(site, look)] as const;
    return setWorkDetails(...(await Promise.all(reads)));
  }

  getSiteWorkDetails(site: SiteRecord, look: RequestLook): Promise<SiteWorkItem[]> {
    return this.list(this.api.GetSiteWorkDetails, siteWorkQuery(site), { ...look, mayBeNone: true });
  }

  /** Adds works that were done on one day, "yyyy/MM/dd HH:mm:ss". The caller tells a failure. */
  async saveSiteWork(site: SiteRecord, works: SiteWorkItem[], workDate: string): Promise<void> {
    const dated = works.map((work) => ({ ...work, WORK_DATE: workDate }));
    await this.store(
      site.SITE_ID,
      {
        kind: 'site work',
        operation: this.api.CreateSiteWorkDetails,
        record: siteWorkRecord(site, works, workDate, this.user.PCode()),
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
