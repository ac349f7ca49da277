import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { separteKeyValuePair } from '../../requests/param-value';
import { accepted, type ApiResponse, confirmed, rows, succeeded } from '../../requests/replies';
import type { LeadInfo } from './lead';
import { type LeadChange, LeadChanges } from './lead-changes';
import type { LeadUpdateRequest } from './lead-update';

/** Most steps are posted; some hand-overs are put; RM users have a record of their own. */
export type UpdateChannel = 'post' | 'put' | 'rm';

/** What people name freely, and the service sends as a number when it looks like one. */
// prettier-ignore
const TEXT_FIELDS = [
  'PROJECT_TYPE', 'SITE_TYPE', 'CUSTOMER_NAME', 'BILLING_NAME', 'SQ_NAME', 'SOURCE_OF_LEAD', 'FINISH_TYPE',
  'FINISH_TYPE_OTHER', 'ADDRESS', 'BILLING_ADDRESS', 'COMPLETE_SITE_ADDRESS', 'REMARKS', 'TARGET_SLA_REASON',
  'SO_NUMBER', 'PO_NUMBER',
] as const;

function withTexts(lead: LeadInfo): LeadInfo {
  const numbers = TEXT_FIELDS.filter((field) => typeof lead[field] === 'number');
  return { ...lead, ...Object.fromEntries(numbers.map((field) => [field, String(lead[field])])) };
}

@Injectable({ providedIn: 'root' })
export class Leads {
  private readonly http = inject(HttpHelper);
  private readonly changes = inject(LeadChanges);

  /** Gives nothing when the service has no such lead, and rejects when the request fails. */
  async loadLead(leadId: string, dealerCode: string): Promise<LeadInfo | undefined> {
    const request = separteKeyValuePair({ AGENT_CODE: dealerCode, SITE_ID: leadId });
    const reply = await this.http.postMethod<LeadInfo[]>(ApiEndpoints.getLeadById, request);
    return succeeded(reply) ? rows(reply).map(withTexts)[0] : undefined;
  }

  /** For a screen that can show nothing without its lead: rejects also when there is none. */
  async requireLead(leadId: string, dealerCode: string): Promise<LeadInfo> {
    const lead = await this.loadLead(leadId, dealerCode);
    if (!lead) throw new Error('The service has no such lead');
    return lead;
  }

  /** Rejects when the update is refused. */
  async update(body: LeadUpdateRequest, channel: UpdateChannel = 'post'): Promise<ApiResponse> {
    const reply = accepted(await this.send(body, channel));
    this.changes.stored(body);
    return reply;
  }

  /** Stores details that no update of the whole lead carries. Rejects unless the service says that it did. */
  async updateDetails(SITE_ID: string, SERVICE_TYPE: string, details: LeadChange = {}): Promise<ApiResponse> {
    const request = { SITE_ID, ...details, SERVICE_TYPE };
    return confirmed(await this.http.postMethod(ApiEndpoints.updateZivavLead, request));
  }

  private send(body: LeadUpdateRequest, channel: UpdateChannel): Promise<ApiResponse> {
    if (channel === 'put') return this.http.putMethod(ApiEndpoints.testUpdate, body);
    return this.http.postMethod(
      channel === 'rm' ? ApiEndpoints.updateRMLead : ApiEndpoints.updateLeadInfo,
      body,
    );
  }
}
