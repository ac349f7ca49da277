import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../../events/app-events';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { separteKeyValuePair } from '../../requests/param-value';
import { asItCame, type Kind, list } from '../../requests/reader';
import { accepted, type ApiResponse } from '../../requests/replies';
import type { LeadInfo } from '../leads/lead';
import { lead } from '../leads/lead-reader';
import { plannedVisit, type PlannedVisitRow, type VisitPlanRequest, type VisitType } from './visit-plan';

/** The service wants every key of a query. An empty text or a zero stands for any value. */
const ANY_VISIT = {
  CARPENTER_ASSIGNED: '',
  CARPENTER_ID: 0,
  CARPENTER_VISIT_REASON: '',
  CREATED_BY: '',
  HELPER_ASSIGNED: '',
  SITE_ID: '',
  SUPERVISOR_ID: '',
  SUPERVISOR_VISIT_REASON: '',
  UPDATED_BY: '',
  VISIT_DATE_FROM: '',
  VISIT_DATE_TO: '',
  VISIT_ID: '0',
  VISIT_TIME_FROM: '',
  VISIT_TIME_TO: '',
  VISIT_TYPE: '' as VisitType | '',
};

const STAGES_WITH_VISITS = 'DISPATCH,ORDER_LOGGING,ORDER_LOG,INSTALLATION,SITE_CLOSURE,CLOSED';

/** The planned visits of supervisors and carpenters. Every operation rejects when it is refused. */
@Injectable({ providedIn: 'root' })
export class VisitPlans {
  private readonly http = inject(HttpHelper);
  private readonly events = inject(AppEvents);

  async planVisit(plan: VisitPlanRequest): Promise<ApiResponse> {
    const reply = accepted(await this.http.postMethod(ApiEndpoints.createVisitPlanner, plan));
    this.events.publish('visitPlanned');
    return reply;
  }

  /** In the order in which they were stored. */
  plannedVisits(filter: Partial<typeof ANY_VISIT> = {}): Promise<PlannedVisitRow[]> {
    return this.list(plannedVisit, ApiEndpoints.myplanerGet, { ...ANY_VISIT, ...filter });
  }

  /** The site's first planned carpenter visit, in whichever stage that was. */
  async getCarpenterVisitInfo(SITE_ID: string): Promise<PlannedVisitRow | undefined> {
    return (await this.plannedVisits({ SITE_ID, VISIT_TYPE: 'CARPENTER_VISIT' }).catch(noneIfNotFound))[0];
  }

  /** Everything that is planned for one supervisor, at whichever site. */
  visitsOfSupervisor(SUPERVISOR_ID: string): Promise<PlannedVisitRow[]> {
    return this.list(plannedVisit, ApiEndpoints.myplanerGet, {
      VISIT_ID: 0,
      SITE_ID: 0,
      SUPERVISOR_ID,
      CARPENTER_ID: 0,
      VISIT_TYPE: '',
      SUPERVISOR_VISIT_REASON: '',
      CARPENTER_VISIT_REASON: '',
      CARPENTER_ASSIGNED: '',
      HELPER_ASSIGNED: '',
      VISIT_DATE_FROM: '',
      VISIT_DATE_TO: '',
      VISIT_TIME_FROM: '',
      VISIT_TIME_TO: '',
      CREATED_BY: '',
      UPDATED_BY: '',
    });
  }

  /** The dealer's leads that are far enough along to be visited. */
  sitesForVisit(USER_ID: string, AGENT_CODE: string): Promise<LeadInfo[]> {
    const filter = separteKeyValuePair({ AGENT_CODE, CURRENT_STAGE: STAGES_WITH_VISITS });
    return this.list(lead, ApiEndpoints.getSiteForVisit, { USER_ID, ...filter });
  }

  async deleteVisit(visit: PlannedVisitRow): Promise<ApiResponse> {
    const { SITE_ID, CARPENTER_ID, VISIT_DATE_TO: VISIT_DATE_FROM, VISIT_TYPE, VISIT_ID } = asItCame(visit);
    const request = { SITE_ID, CARPENTER_ID, VISIT_DATE_FROM, VISIT_TYPE, VISIT_ID: VISIT_ID ?? 0 };
    return accepted(await this.http.putMethod(ApiEndpoints.deletePlanner, request));
  }

  private async list<Row>(row: Kind<Row>, path: string, query: object): Promise<Row[]> {
    return answerOf(list(row))(await this.http.postMethod(path, query));
  }
}
