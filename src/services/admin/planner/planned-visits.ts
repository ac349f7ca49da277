import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../../events/app-events';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { rows } from '../../requests/replies';
import { AdminUser } from '../../session/admin-user';
import { textOf } from '../../values/held';
import { olderRequest, type RequestLook, type RequestOptions } from '../requests/older-request';
import { siteQuery } from '../sites/site-query';
import type { SiteRecord } from '../sites/site-record';
import {
  type VisitDone,
  type VisitKind,
  type VisitPlanRecord,
  type VisitPlanRow,
  visitQuery,
} from './visit-plan-record';

/** The loader's text while the visits of a kind are read. */
export const LOADING_VISITS: Record<VisitKind, string> = {
  SITE_VISIT: 'Loading Site Visits...',
  CARPENTER_VISIT: 'Loading Carpenter Visits...',
};

const SITES_LOOK: RequestOptions = { loader: LOADING_VISITS.SITE_VISIT, needs: 'OK and SUCCESS' };

function doneList(list: Partial<VisitDone>[] | undefined): VisitDone[] {
  return (Array.isArray(list) ? list : [])
    .filter(Boolean)
    .map((done) => ({ NAME: textOf(done.NAME), VISIT_DATE: textOf(done.VISIT_DATE) }));
}

function readVisit(row: Partial<VisitPlanRow>): VisitPlanRow {
  return {
    VISIT_ID: row.VISIT_ID,
    SITE_ID: textOf(row.SITE_ID),
    CUSTOMER_NAME: textOf(row.CUSTOMER_NAME),
    SQ_NAME: textOf(row.SQ_NAME),
    ADDRESS: textOf(row.ADDRESS),
    CURRENT_STAGE: textOf(row.CURRENT_STAGE),
    VISIT_DATE_FROM: textOf(row.VISIT_DATE_FROM),
    VISIT_DATE_TO: textOf(row.VISIT_DATE_TO),
    VISIT_TIME_FROM: textOf(row.VISIT_TIME_FROM),
    VISIT_TIME_TO: textOf(row.VISIT_TIME_TO),
    CARPENTER_ASSIGNED: textOf(row.CARPENTER_ASSIGNED),
    CARPENTER_MOBILE: textOf(row.CARPENTER_MOBILE),
    SUPERVISIOR_VISIT_DONE: doneList(row.SUPERVISIOR_VISIT_DONE),
    CARPENTER_VISIT_DONE: doneList(row.CARPENTER_VISIT_DONE),
  };
}

/** The planned visits, whose rows come with every member present. All reject as `olderRequest` does. */
@Injectable({ providedIn: 'root' })
export class PlannedVisits {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly events = inject(AppEvents);

  /** A site's visits, whoever has planned them. */
  ofSite(kind: VisitKind, site: Pick<SiteRecord, 'SITE_ID'>, look?: RequestLook): Promise<VisitPlanRow[]> {
    return this.read(visitQuery(kind, { siteId: site.SITE_ID }), look);
  }

  /** The visits that the signed-in user has planned. */
  ofUser(kind: VisitKind, look?: RequestLook): Promise<VisitPlanRow[]> {
    return this.read(visitQuery(kind, { createdBy: this.user.PCode() }), look);
  }

  /** The sites of one stage, or of several joined by ",", each with its carpenter and its done visits. */
  async getSiteForVisits(stages: string, options = SITES_LOOK): Promise<SiteRecord[]> {
    const query = siteQuery.ofStage(this.user.USERID(), stages);
    return rows(await this.request<SiteRecord[]>(this.api.getSiteForVisits, query, options));
  }

  async create(plan: VisitPlanRecord): Promise<void> {
    const [operation, loader] =
      plan.VISIT_TYPE === 'SITE_VISIT'
        ? [this.api.CreateSiteVisitNow, 'Creating Site Visit...']
        : [this.api.CreateCarpenterVisitNow, 'Creating Carpenter Visit...'];
    await this.request(operation, plan, { loader, needs: 'OK and SUCCESS' });
    this.events.publish('visitPlanned');
  }

  private async read(query: object, look?: RequestLook): Promise<VisitPlanRow[]> {
    const after = [this.api.CreateSiteVisitNow, this.api.CreateCarpenterVisitNow];
    const options = { ...look, after, needs: 'OK and SUCCESS' } as const;
    return rows(await this.request<VisitPlanRow[]>(this.api.GetSiteVisits, query, options)).map(readVisit);
  }
}
