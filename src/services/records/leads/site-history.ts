import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { paramValueLists } from '../../requests/param-value';
import { accepted, rows } from '../../requests/replies';
import type { LeadInfo } from './lead';

/** By the history's name of a stage: the lead as it stood after each step there, oldest first. */
export type HistoryByStage = Partial<Record<string, LeadInfo[]>>;

@Injectable({ providedIn: 'root' })
export class SiteHistory {
  private readonly http = inject(HttpHelper);

  /** Rejects when the request fails or is refused. */
  async getSiteHistory({ AGENT_CODE, SITE_ID, CUST_ID }: LeadInfo): Promise<HistoryByStage> {
    const request = { AGENT_CODE, ...paramValueLists({ SITE_ID, CUST_ID }) };
    const reply = await this.http.postMethod<HistoryByStage[]>(ApiEndpoints.getSiteHistory, request);
    const stages = rows(accepted(reply)).flatMap((stage) => Object.entries(stage));
    return Object.fromEntries(stages.filter(([, steps]) => Array.isArray(steps)));
  }
}
