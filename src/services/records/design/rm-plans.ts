import { inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted, type ApiResponse, confirmed, nonEmpty } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { LeadNavParams } from '../leads/lead';
import {
  byRmField,
  isOfOpenCabinet,
  RM_FIELDS,
  rmOptions,
  type RmPlan,
  type RmPlanningOptions,
  type RmPlanningRecord,
  rmPlanOf,
  storedRmPlan,
} from './rm-plan';

/** The raw materials planned for a lead's kitchen. Every call rejects when it fails or is refused. */
@Injectable({ providedIn: 'root' })
export class RmPlans {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);

  async getdropdown(): Promise<RmPlanningOptions> {
    const reply = confirmed(await this.http.getMethod(ApiEndpoints.getRmDropdown));
    const lists = new Map(answerOf(rmOptions)(reply).flatMap((part) => Object.entries(part)));
    return byRmField((field) => lists.get(RM_FIELDS[field]) ?? []);
  }

  /** A lead without a plan has an empty one, whatever the reply's `SUCCESS` then says. */
  async getRmPlanning(leadId: string): Promise<RmPlan> {
    const reply = nonEmpty(await this.http.getMethod(ApiEndpoints.getRmPlanning(leadId)));
    const hasNone = Array.isArray(reply.USER_DATA) && !reply.USER_DATA.length;
    return hasNone ? rmPlanOf() : rmPlanOf(answerOf(list(storedRmPlan))(reply)[0]);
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
