import { inject, Injectable } from '@angular/core';
import { answerOf, answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { type ApiResponse, confirmed } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { hasSameContent } from '../../values/merge';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import { Leads } from '../leads/leads';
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

/**
 * Reads and stores the raw materials that are planned for a lead's kitchen. Every call rejects when it fails
 * or is refused.
 */
@Injectable({ providedIn: 'root' })
export class RmPlans {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  async getdropdown(): Promise<RmPlanningOptions> {
    const reply = confirmed(await this.http.getMethod(ApiEndpoints.getRmDropdown));
    const lists = new Map(answerOf(rmOptions)(reply).flatMap((part) => Object.entries(part)));
    return byRmField((field) => lists.get(RM_FIELDS[field]) ?? []);
  }

  /** Reads a lead's plan, which is empty if none is stored. */
  async getRmPlanning(leadId: string): Promise<RmPlan> {
    const request = this.http.getMethod(ApiEndpoints.getRmPlanning(leadId));
    return rmPlanOf((await answerOrNone(list(storedRmPlan), request))[0]);
  }

  /** Stores a plan. `planOf` makes it from the one that is stored by then, to keep a colleague's changes. */
  save(seen: LeadInfo, planOf: (stored: RmPlan) => RmPlan): Promise<ApiResponse> {
    const { SITE_ID, AGENT_CODE } = seen;
    const recordOf = (plan: RmPlan): RmPlanningRecord => {
      const OPEN_CABINET = plan.isOpenCabinet === 'Yes';
      const materials = byRmField((field) => (OPEN_CABINET || !isOfOpenCabinet(field) ? plan[field] : ''));
      return { SITE_ID, USER_ID: this.user.USERNAME(), AGENT_CODE, OPEN_CABINET, ...materials };
    };
    return this.writes.write<ApiResponse, RmPlanningRecord>(SITE_ID, {
      kind: 'RM plan',
      entries: planOf(rmPlanOf()),
      another: 'replaces',
      before: async () => {
        const [stored] = await Promise.all([
          this.getRmPlanning(SITE_ID),
          this.leads.stillWhere(seen, ['holder']),
        ]);
        return recordOf(planOf(stored));
      },
      send: (turn, record) => this.http.postMethod(ApiEndpoints.createRmPlanning, record, turn),
      find: async (record) => {
        const stored = recordOf(await this.getRmPlanning(SITE_ID));
        return hasSameContent(stored, record);
      },
    });
  }
}
