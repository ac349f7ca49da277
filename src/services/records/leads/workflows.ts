import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, type ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { LeadInfo } from './lead';
import { LeadChanges } from './lead-changes';
import { type HandOver, workflowRecord } from './workflow-record';

/** Passes a lead between the designer, the desks and their members. */
@Injectable({ providedIn: 'root' })
export class Workflows {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly changes = inject(LeadChanges);

  /** Rejects when the record is refused. */
  async handOver(lead: LeadInfo, step: HandOver): Promise<ApiResponse> {
    const record = workflowRecord(lead, step, this.user.USERNAME());
    const reply = accepted(await this.http.postMethod(ApiEndpoints.createWorkFlow, record));
    const { SITE_ID, CURRENT_STAGE, OWNER, OWNER_GROUP, LAST_UPDATE_ACTIVITY } = record;
    this.changes.stored({ SITE_ID, CURRENT_STAGE, OWNER, OWNER_GROUP, LAST_UPDATE_ACTIVITY });
    return reply;
  }
}
