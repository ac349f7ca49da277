import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, type ApiResponse, confirmed, nonEmpty, rows } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { LeadNavParams } from '../leads/lead';
import {
  byRmField,
  isOfOpenCabinet,
  RM_FIELDS,
  type RmOption,
  type RmPlan,
  type RmPlanningOptions,
  type RmPlanningRecord,
  rmPlanOf,
  type StoredRmPlan,
} from './rm-plan';

/** The raw materials planned for a lead's kitchen. Every call rejects when it fails or is refused. */
@Injectable({ providedIn: 'root' })
export class RmPlans {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);

  async getdropdown(): Promise<RmPlanningOptions> {
    const reply = await this.http.getMethod<Record<string, RmOption[]>[]>(ApiEndpoints.getRmDropdown);
    const lists = new Map(rows(confirmed(reply)).flatMap((list) => Object.entries(list)));
    return byRmField((field) =>
      rows({ USER_DATA: lists.get(RM_FIELDS[field]) ?? [] }).flatMap(({ DESCRIPTION }) =>
        DESCRIPTION ? [{ DESCRIPTION: String(DESCRIPTION) }] : [],
      ),
    );
  }

  /** A lead without a plan has an empty one, whatever the reply's `SUCCESS` then says. */
  async getRmPlanning(leadId: string): Promise<RmPlan> {
    const reply = nonEmpty(await this.http.getMethod<StoredRmPlan[]>(ApiEndpoints.getRmPlanning(leadId)));
    return reply.USER_DATA?.length === 0 ? rmPlanOf() : rmPlanOf(rows(accepted(reply))[0]);
  }

  async save({ leadId, dealerCode }: LeadNavParams, plan: RmPlan): Promise<ApiResponse> {
    const OPEN_CABINET = plan.isOpenCabinet === 'Yes';
    const record: RmPlanningRecord = {
      SITE_ID: leadId,
      USER_ID: this.user.USERNAME(),
      AGENT_CODE: dealerCode,
      OPEN_CABINET,
      ...byRmField((field) => (OPEN_CABINET || !isOfOpenCabinet(field) ? plan[field] : '')),
    };
    return accepted(await this.http.postMethod(ApiEndpoints.createRmPlanning, record));
  }
}
