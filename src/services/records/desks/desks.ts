import { inject, Injectable } from '@angular/core';
import { answerOf, rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { holds, list } from '../../requests/reader';
import { accepted, type ApiResponse, confirmed } from '../../requests/replies';
import type { Desk } from '../../session/designations';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import { concerns } from '../leads/lead-changes';
import { Leads } from '../leads/leads';
import { whyMoved } from '../leads/place';
import { deskMembers, deskSite, type DeskSiteRow, type DeskUser } from './desk-site';
import { olDeskOrder, type OlDeskRow, type OlEntries } from './ol-order';
import { entriesOf, olSiteUpdate, type OlSiteUpdateRequest } from './ol-updates';

/** More than the desk holds, so that an order is found with one read wherever it stands in the list. */
const ALL_ORDERS = 1000;

export interface DeskPage<Row> {
  rows: Row[];
  /** The number of rows on all pages. */
  total: number;
}

/** Reads which sites lie on the desks, and who works there. The user's id is sent as the `AGENT_CODE`. */
@Injectable({ providedIn: 'root' })
export class Desks {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  async sites(desk: 'DC' | 'TC'): Promise<DeskSiteRow[]> {
    const path = desk === 'DC' ? ApiEndpoints.getSiteDc : ApiEndpoints.getSiteTc;
    return rowsOf(deskSite)(await this.http.postMethod(path, { AGENT_CODE: this.user.USERNAME() }));
  }

  async ordersToLog(LIMIT: number, OFFSET: number): Promise<DeskPage<OlDeskRow>> {
    const reply = await this.readOrders(LIMIT, OFFSET);
    return { rows: rowsOf(olDeskOrder)(reply), total: Number(reply?.TOTAL_LEAD_COUNT) || 0 };
  }

  /** Stores what the desk has entered about an order. Rejects unless the reply confirms it. */
  updateOrder(seen: OlDeskRow, entries: OlEntries): Promise<ApiResponse> {
    return this.writes.write<ApiResponse, OlSiteUpdateRequest>(seen.SITE_ID, {
      kind: 'order',
      entries,
      another: 'replaces',
      before: async () => olSiteUpdate({ ...(await this.orderNow(seen)), ...entries }),
      send: async (turn, update) =>
        confirmed(await this.http.postMethod(ApiEndpoints.olUpdateSite, update, turn)),
      find: async () => holds(olDeskOrder, await this.orderNow(seen), entries),
      outcome: entriesOf,
    });
  }

  /** Reads a site's row on a desk. Gives nothing when the site isn't there. */
  async rowOf(site: Pick<LeadInfo, 'SITE_ID'>, desk: Desk): Promise<DeskSiteRow | undefined> {
    if (desk === 'OL') return this.findOrder(site);
    return (await this.sites(desk)).find((row) => concerns(row, site));
  }

  /**
   * Reads an order's row on the desk again, with the answers that the ERP has given by now. Rejects when the
   * order is no longer where the user has `seen` it.
   */
  async orderNow(seen: OlDeskRow): Promise<OlDeskRow> {
    const order = await this.findOrder(seen);
    if (order && !whyMoved(seen, order, this.user.USERNAME())) return order;
    await this.leads.stillWhere(seen);
    throw new Error('The order is not on the desk');
  }

  async findOrder(site: Pick<LeadInfo, 'SITE_ID'>): Promise<OlDeskRow | undefined> {
    let read = 0;
    let total: number;
    do {
      const reply = await this.readOrders(ALL_ORDERS, read);
      const orders = answerOf(list(olDeskOrder))(reply);
      const order = orders.find((row) => concerns(row, site));
      if (order || !orders.length) return order;
      read += orders.length;
      total = Number(reply?.TOTAL_LEAD_COUNT) || 0;
    } while (read < total);
    return undefined;
  }

  /** Has an SMS sent about a new SO document. Rejects when that is refused. */
  async notifySMSCall(siteId: string): Promise<ApiResponse> {
    return accepted(await this.http.getMethod(ApiEndpoints.sms_notify(siteId)));
  }

  private readOrders(LIMIT: number, OFFSET: number): Promise<ApiResponse> {
    const request = { AGENT_CODE: this.user.USERNAME(), LIMIT, OFFSET };
    return this.http.postMethod(ApiEndpoints.getSiteOL, request);
  }

  async members(desk: Desk): Promise<DeskUser[]> {
    const AGENT_CODE = this.user.USERNAME();
    const reply = await (desk === 'DC'
      ? this.http.getMethod(ApiEndpoints.dcAuth(AGENT_CODE))
      : this.http.postMethod(ApiEndpoints[desk === 'TC' ? 'ho_tech_Auth' : 'ol_Auth'], { AGENT_CODE }));
    return deskMembers.read(reply?.USER_DATA)?.MASTER ?? [];
  }
}
