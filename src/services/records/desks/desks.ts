import { inject, Injectable } from '@angular/core';
import { rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, type ApiResponse, confirmed } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { LeadChanges } from '../leads/lead-changes';
import { deskMembers, deskSite, type DeskSiteRow, type DeskUser, olDeskOrder } from './desk-site';
import type { OlDeskRow, OlSiteUpdateRequest } from './ol-order';
import { entriesOf } from './ol-updates';

export interface DeskPage<Row> {
  rows: Row[];
  /** Of all pages. */
  total: number;
}

const membersIn = (reply: ApiResponse) => deskMembers.read(reply?.USER_DATA)?.MASTER ?? [];

/** What lies on the desks, and who works there. Lists and members take the user's id for the dealer code. */
@Injectable({ providedIn: 'root' })
export class Desks {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly changes = inject(LeadChanges);

  async sites(desk: 'getSiteDc' | 'getSiteTc'): Promise<DeskSiteRow[]> {
    const request = { AGENT_CODE: this.user.USERNAME() };
    return rowsOf(deskSite)(await this.http.postMethod(ApiEndpoints[desk], request));
  }

  async ordersToLog(LIMIT: number, OFFSET: number): Promise<DeskPage<OlDeskRow>> {
    const request = { AGENT_CODE: this.user.USERNAME(), LIMIT, OFFSET };
    const reply = await this.http.postMethod(ApiEndpoints.getSiteOL, request);
    return { rows: rowsOf(olDeskOrder)(reply), total: Number(reply?.TOTAL_LEAD_COUNT) || 0 };
  }

  /** Rejects unless the reply says that it was stored. */
  async updateOrder(update: OlSiteUpdateRequest): Promise<ApiResponse> {
    const reply = confirmed(await this.http.postMethod(ApiEndpoints.olUpdateSite, update));
    this.changes.stored(entriesOf(update));
    return reply;
  }

  /** Has an SMS sent about a new SO document. Rejects when that is refused. */
  async notifySMSCall(siteId: string): Promise<ApiResponse> {
    return accepted(await this.http.getMethod(ApiEndpoints.sms_notify(siteId)));
  }

  async designCentreMembers(): Promise<DeskUser[]> {
    return membersIn(await this.http.getMethod(ApiEndpoints.dcAuth(this.user.USERNAME())));
  }

  async members(desk: 'ho_tech_Auth' | 'ol_Auth'): Promise<DeskUser[]> {
    return membersIn(await this.http.postMethod(ApiEndpoints[desk], { AGENT_CODE: this.user.USERNAME() }));
  }
}
