import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { paramValueLists } from '../../requests/param-value';
import { byName, filled, list } from '../../requests/reader';
import type { LeadInfo } from './lead';
import { lead } from './lead-reader';

/** By the history's name of a stage: the lead as it stood after each step there, oldest first. */
export type HistoryByStage = Partial<Record<string, LeadInfo[]>>;

/** It has a part for every stage, so a history without any is no answer. */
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

  /** All steps, of whichever stage. */
  async stepsOf(lead: LeadInfo): Promise<LeadInfo[]> {
    return Object.values(await this.getSiteHistory(lead)).flatMap((steps) => steps ?? []);
  }

  /** Whether a step was taken, by its `LAST_UPDATE_ACTIVITY`. */
  async names(lead: LeadInfo, activity: string): Promise<boolean> {
    return (await this.stepsOf(lead)).some((step) => step.LAST_UPDATE_ACTIVITY === activity);
  }
}
