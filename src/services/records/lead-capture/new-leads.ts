import { inject, Injectable } from '@angular/core';
import { answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { holds, list } from '../../requests/reader';
import { type ApiResponse, confirmed } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import { lead } from '../leads/lead-reader';

type NewLead = Pick<LeadInfo, 'CUST_ID' | 'AGENT_CODE' | 'CURRENT_STAGE' | 'PROJECT_TYPE' | 'SQ_NAME'>;

/** The members that are the same for every new lead, in the order in which they are sent. */
export const NEW_LEAD = {
  CRM_LEAD_NUMBER: '',
  LAST_UPDATE_ACTIVITY: 'LEAD_CAPTURE',
  TOTAL_SITE_VALUE: '',
  MONEY_RECEIVED: '',
  ADVANCE_AMOUNT_RECEIVED: '',
  CREATION_DATE: '',
  UPDATION_DATE: '',
  BUDGET: 0,
};

/** A lead for another unit of the company: that of a new customer, or one that exists in this app. */
type CrossLead = { CUSTOMER_MOBILE: string } | { SITE_ID: string };

@Injectable({ providedIn: 'root' })
export class NewLeads {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly writes = inject(Writes);

  create(record: NewLead): Promise<ApiResponse> {
    const { CUST_ID, CURRENT_STAGE } = record;
    return this.writes.write<ApiResponse, string[]>(CUST_ID, {
      kind: 'new lead',
      entries: record,
      before: async ({ ask }) => {
        const before = await this.leadsLike(record);
        const known = `This customer has a new lead of this name already: ${before.join(', ')}.`;
        // Most often the user left the form before the answer came, or a colleague created the lead.
        if (before.length) await ask(`${known} Do you want to create another one?`);
        return before;
      },
      send: (turn) => this.http.postMethod(ApiEndpoints.createLead, record, turn),
      find: async (before) => (await this.leadsLike(record)).some((id) => !before.includes(id)),
      outcome: () => ({ CUST_ID, CURRENT_STAGE }),
    });
  }

  /** Passes a lead on to another unit of the company. The app can't look up whether it has arrived there. */
  passOn(record: CrossLead): Promise<ApiResponse> {
    const isNew = 'CUSTOMER_MOBILE' in record;
    return this.writes.write(isNew ? record.CUSTOMER_MOBILE : record.SITE_ID, {
      kind: 'cross lead',
      entries: record,
      send: async (turn) =>
        confirmed(
          await (isNew
            ? this.http.postMethod(ApiEndpoints.sendCrossLead, record, turn)
            : this.http.putMethod(ApiEndpoints.sendCrossLead, record, turn)),
        ),
    });
  }

  private async leadsLike(wanted: NewLead): Promise<string[]> {
    const { AGENT_CODE, CUST_ID, CURRENT_STAGE, PROJECT_TYPE, SQ_NAME } = wanted;
    const userId = this.user.USERNAME();
    const path = ApiEndpoints.dashboardSearch({ agentCode: AGENT_CODE, userId, searchValue: CUST_ID });
    return (await answerOrNone(list(lead), this.http.getMethod(path)))
      .filter((row) => holds(lead, row, { CUST_ID, CURRENT_STAGE, PROJECT_TYPE, SQ_NAME }))
      .map(({ SITE_ID }) => SITE_ID);
  }
}
