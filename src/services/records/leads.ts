import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { separteKeyValuePair } from '../requests/param-value';
import { accepted, type ApiResponse, rows, succeeded } from '../requests/replies';
import type { LeadInfo } from './lead';
import { LeadChanges } from './lead-changes';
import type { LeadUpdateRequest } from './lead-update';

/** Most steps are posted; some hand-overs are put; RM users have a record of their own. */
export type UpdateChannel = 'post' | 'put' | 'rm';

@Injectable({ providedIn: 'root' })
export class Leads {
  private readonly http = inject(HttpHelper);
  private readonly changes = inject(LeadChanges);

  /** Gives nothing when the service has no such lead, and rejects when the request fails. */
  async loadLead(leadId: string, dealerCode: string): Promise<LeadInfo | undefined> {
    const request = separteKeyValuePair({ AGENT_CODE: dealerCode, SITE_ID: leadId });
    const reply = await this.http.postMethod<LeadInfo[]>(ApiEndpoints.getLeadById, request);
    return succeeded(reply) ? rows(reply)[0] : undefined;
  }

  /** Rejects when the update is refused. */
  async update(body: LeadUpdateRequest, channel: UpdateChannel = 'post'): Promise<ApiResponse> {
    const reply = accepted(await this.send(body, channel));
    this.changes.stored(body);
    return reply;
  }

  private send(body: LeadUpdateRequest, channel: UpdateChannel): Promise<ApiResponse> {
    if (channel === 'put') return this.http.putMethod(ApiEndpoints.testUpdate, body);
    return this.http.postMethod(
      channel === 'rm' ? ApiEndpoints.updateRMLead : ApiEndpoints.updateLeadInfo,
      body,
    );
  }
}
