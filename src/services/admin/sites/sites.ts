import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { AlreadyTold } from '../../feedback/toasts';
import { LeadChanges } from '../../records/leads/lead-changes';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import type { OlderOperation } from '../../requests/older/operations';
import { GetCreatedLeadsProvider, UpdateSiteProvider } from '../../requests/older/small-providers';
import { rows } from '../../requests/replies';
import { AdminUser } from '../../session/admin-user';
import { olderRequest, type RequestOptions } from '../requests/older-request';
import { afterStep, hasLeftStage, isSameSite, MOVED_ON, onSiteStored, type SiteChange } from './site-changes';
import { siteQuery } from './site-query';
import type { SiteHistoryBundle, SiteRecord } from './site-record';
import { type SiteStep, siteUpdate } from './site-update';

/** One site's lookups and updates. All reject as `olderRequest` does. */
@Injectable({ providedIn: 'root' })
export class Sites {
  private readonly request = olderRequest();
  private readonly user = inject(AdminUser);
  private readonly lookups = inject(GetCreatedLeadsProvider);
  private readonly updates = inject(UpdateSiteProvider);
  private readonly api = inject(LoginApiProvider);
  private readonly changes = inject(LeadChanges);
  private readonly dialogs = inject(Dialogs);
  private readonly stored: SiteChange[] = [];
  /** For each copy that `reload` has given or `follow` was given: how many changes had been stored by then. */
  private readonly knownTo = new WeakMap<SiteRecord, number>();

  constructor() {
    onSiteStored((change) => this.stored.push(change));
  }

  /** The site as it is stored now; nothing when the service doesn't know it. */
  async reload(site: SiteRecord, look?: RequestOptions): Promise<SiteRecord | undefined> {
    const query = siteQuery.one(this.user.USERID(), site);
    const known = this.stored.length;
    const [read] = rows(await this.request<SiteRecord[]>(this.lookups.getSiteNow, query, look));
    if (read) this.knownTo.set(read, known);
    return read;
  }

  /** For a list's row that is handed to a form: an update from it will heed what is stored from now on. */
  follow(row: SiteRecord): void {
    if (!this.knownTo.has(row)) this.knownTo.set(row, this.stored.length);
  }

  async history(site: SiteRecord, look?: RequestOptions): Promise<SiteHistoryBundle> {
    const query = siteQuery.history(this.user.USERID(), site);
    const { USER_DATA } = await this.request<SiteHistoryBundle>(this.updates.getHistory, query, look);
    return Array.isArray(USER_DATA) ? USER_DATA : [];
  }

  /** Records a step and tells `onSiteStored`. Resolves with the site as the step has left it. */
  async update(copy: SiteRecord, step: SiteStep, look?: RequestOptions): Promise<SiteRecord> {
    // The pending amount follows the move to dispatch, and is sent with the site from before it.
    const site = step.form === 'dispatch' ? copy : this.upToDate(copy);
    await this.request(this.operationOf(step), siteUpdate(site, this.user.stored(), step), look);
    const change = {
      ...(step.form === 'lost' && { STATUS: 'LOST' }),
      ...step.sets,
      SITE_ID: site.SITE_ID,
      LAST_UPDATE_ACTIVITY: step.activity,
    };
    this.changes.stored(change);
    return { ...site, ...change };
  }

  /**
   * An update sends the whole site, and a late reply can overtake the copy that an open form holds. Such a copy takes
   * in what was stored since, and is turned down if that was a move.
   */
  private upToDate(copy: SiteRecord): SiteRecord {
    const since = this.stored.slice(this.knownTo.get(copy) ?? Infinity);
    const site = since.filter((change) => isSameSite(change, copy)).reduce(afterStep, copy);
    if (!hasLeftStage(copy, site)) return site;
    void this.dialogs.notice(undefined, MOVED_ON);
    throw new AlreadyTold(MOVED_ON);
  }

  private operationOf({ form }: SiteStep): OlderOperation {
    if (form === 'test') return this.updates.updateSiteNow1;
    if (form === 'dispatch') return this.updates.updateDispatch;
    return form === 'workflow' ? this.api.workFlowController : this.updates.updateSiteNow;
  }
}
