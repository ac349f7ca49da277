import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { UserService } from '../../session/user.service';
import type { LeadInfo } from './lead';
import { Leads, type StepRules } from './leads';
import { type HandOver, workflowRecord } from './workflow-record';

/**
 * Passes a lead between the designer, the desks and their members:
 * `workflows.handOver(lead, { activity: 'DC_REFER_BACK', reason })`.
 */
@Injectable({ providedIn: 'root' })
export class Workflows {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly leads = inject(Leads);

  /** Rejects when the record is refused, and when the lead is no longer where `seen` has it. */
  handOver(seen: LeadInfo, step: HandOver, rules?: StepRules): Promise<LeadInfo> {
    return this.leads.change(
      seen,
      (lead) => ({ ...workflowRecord(lead, step, this.user.USERNAME()) }),
      (record, turn) => this.http.postMethod(ApiEndpoints.createWorkFlow, record, turn),
      rules,
    );
  }
}
