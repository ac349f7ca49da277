import { inject, Injectable } from '@angular/core';
import { ANY_PLACE } from '../../records/leads/place';
import { areSameReasons } from '../../records/planner/visit-plan';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { holds, list } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import type { Attempt } from '../../writes/writes';
import { olderRequest, olderWrite, type RequestLook, type RequestOptions } from '../requests/older-request';
import { siteQuery } from '../sites/site-query';
import { site } from '../sites/site-reader';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';
import {
  visit,
  type VisitKind,
  type VisitPlanRecord,
  type VisitPlanRow,
  visitQuery,
} from './visit-plan-record';

/** The name of the list of all visits, for a planner to follow: `followWrites(VISITS, …)`. */
export const VISITS = 'visits';

/** The loader's text while the visits of a kind are read. */
export const LOADING_VISITS: Record<VisitKind, string> = {
  SITE_VISIT: 'Loading Site Visits...',
  CARPENTER_VISIT: 'Loading Carpenter Visits...',
};

const SITES_LOOK: RequestOptions = { loader: LOADING_VISITS.SITE_VISIT, needs: 'OK and SUCCESS' };

const PLANNED_ALREADY = 'This visit is planned already. Do you want to plan another one like it?';

const PLANNED = [
  'VISIT_DATE_FROM',
  'VISIT_DATE_TO',
  'VISIT_TIME_FROM',
  'VISIT_TIME_TO',
  'CARPENTER_ASSIGNED',
  'HELPER_ASSIGNED',
];

const reasonsIn = (visit: VisitPlanRow | VisitPlanRecord) =>
  [visit.SUPERVISOR_VISIT_REASON, visit.CARPENTER_VISIT_REASON].flatMap((reason) => reason || []);

/** Whether a row is this plan. It has the reasons as they were sent, or one by one in its lists. */
function isStoredAs(row: VisitPlanRow, plan: VisitPlanRecord): boolean {
  const listed = [...row.SUPERVISIOR_VISIT_DONE, ...row.CARPENTER_VISIT_DONE].map(({ NAME }) => NAME);
  const reasons = reasonsIn(row);
  return (
    holds(visit, row, plan, PLANNED) && areSameReasons(reasons.length ? reasons : listed, reasonsIn(plan))
  );
}

/** Reads and stores the planned visits. Each operation rejects as `olderRequest` does. */
@Injectable({ providedIn: 'root' })
export class PlannedVisits {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly sites = inject(Sites);

  /** A site's visits, whoever has planned them. */
  ofSite(kind: VisitKind, site: Pick<SiteRecord, 'SITE_ID'>): Promise<VisitPlanRow[]> {
    return this.read(visitQuery(kind, { siteId: site.SITE_ID }));
  }

  /** The visits that the signed-in user has planned. */
  ofUser(kind: VisitKind, look?: RequestLook): Promise<VisitPlanRow[]> {
    return this.read(visitQuery(kind, { createdBy: this.user.PCode() }), look);
  }

  /** The sites in one stage, or in several joined by ",", with their carpenters and past visits. */
  getSiteForVisits(stages: string, options = SITES_LOOK): Promise<SiteRecord[]> {
    const query = siteQuery.ofStage(this.user.USERID(), stages);
    return this.request(this.api.getSiteForVisits, query, {
      ...options,
      mayBeNone: true,
      answer: list(site),
    });
  }

  /**
   * Stores a plan, unless the site has moved on since it was `seen`. It asks first if the same visit is
   * planned already. Screens that show `VISITS` or the site then read them again.
   */
  async create(plan: VisitPlanRecord, seen?: SiteRecord): Promise<void> {
    const { VISIT_TYPE: kind, SITE_ID } = plan;
    const [operation, loader] =
      kind === 'SITE_VISIT'
        ? [this.api.CreateSiteVisitNow, 'Creating Site Visit...']
        : [this.api.CreateCarpenterVisitNow, 'Creating Carpenter Visit...'];
    const before = async ({ ask }: Attempt) => {
      const [isPlanned] = await Promise.all([find(), seen && this.sites.stillWhere(seen, ANY_PLACE)]);
      if (isPlanned) await ask(PLANNED_ALREADY);
    };
    const find = async () => {
      const stored = await this.read(visitQuery(kind, { siteId: SITE_ID }));
      return stored.some((row) => isStoredAs(row, plan));
    };
    const write = { kind, operation, entries: plan, before, find, lists: [VISITS] };
    await this.store(SITE_ID, write, { loader, needs: 'OK and SUCCESS' });
  }

  private read(query: object, look?: RequestLook): Promise<VisitPlanRow[]> {
    const options = { ...look, needs: 'OK and SUCCESS', mayBeNone: true, answer: list(visit) } as const;
    return this.request(this.api.GetSiteVisits, query, options);
  }
}
