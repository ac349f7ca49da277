import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { paramValueLists } from '../../requests/param-value';
import { byName, filled, list } from '../../requests/reader';
import type { LeadInfo } from './lead';
import { lead } from './lead-reader';

/** The lead as it was after each step, oldest first, by the name that the history gives to the stage. */
export type HistoryByStage = Partial<Record<string, LeadInfo[]>>;

/** A history has a part for every stage, so an empty one counts as a failure. */
const stages = filled(byName(list(lead)));

@Injectable({ providedIn: 'root' })
export class SiteHistory {
  private readonly http = inject(HttpHelper);

  /** Rejects when the request fails or is refused. */
  async getSiteHistory({ AGENT_CODE, SITE_ID, CUST_ID }: LeadInfo): Promise<HistoryByStage> {
    const request = { AGENT_CODE, ...paramValueLists({ SITE_ID, CUST_ID }) };
    const reply = await this.http.postMethod(ApiEndpoints.getSiteHistory, request);
    return Object.assign({}, ...answerOf(stages)(reply)) as HistoryByStage;
  }

  /** Reads all steps on a lead, in any stage. */
  async stepsOf(lead: LeadInfo): Promise<LeadInfo[]> {
    return Object.values(await this.getSiteHistory(lead)).flatMap((steps) => steps ?? []);
  }

  /** Whether a step with this `LAST_UPDATE_ACTIVITY` was taken on the lead. */
  async names(lead: LeadInfo, activity: string): Promise<boolean> {
    return (await this.stepsOf(lead)).some((step) => step.LAST_UPDATE_ACTIVITY === activity);
  }
}
