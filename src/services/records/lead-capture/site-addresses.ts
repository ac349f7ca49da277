import { inject, Injectable } from '@angular/core';
import { answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { holds, list } from '../../requests/reader';
import type { ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import { Leads, type SeenLead } from '../leads/leads';
import { siteAddress, type SiteAddressRecord } from './site-address';

@Injectable({ providedIn: 'root' })
export class SiteAddresses {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  /** Reads a lead's site address. Gives nothing if there is none yet, and rejects when the request fails. */
  async of(siteId: string): Promise<SiteAddressRecord | undefined> {
    const path = ApiEndpoints.getSiteAddress({ userId: this.user.USERNAME(), siteId });
    return (await answerOrNone(list(siteAddress), this.http.getMethod(path)))[0];
  }

  /**
   * Stores a site address. The service replaces the whole record, so `addressOver` makes it from the one that
   * is stored by then.
   */
  save(seen: SeenLead, addressOver: (stored?: SiteAddressRecord) => SiteAddressRecord): Promise<ApiResponse> {
    const { SITE_ID, AGENT_CODE } = seen;
    return this.writes.write<ApiResponse, SiteAddressRecord>(SITE_ID, {
      kind: 'site address',
      entries: addressOver(),
      another: 'replaces',
      before: async () => {
        const [stored] = await Promise.all([this.of(SITE_ID), this.leads.stillWhere(seen, ['holder'])]);
        return addressOver(stored);
      },
      send: (turn, address) => {
        const request = { SITE_ID, USER_ID: this.user.USERNAME(), AGENT_CODE, ...address };
        return this.http.postMethod(ApiEndpoints.addAddress, request, turn);
      },
      // The service makes the link itself, so it differs from the one that was sent.
      find: async ({ SITE_LOCATION_URL, ...typed }) => holds(siteAddress, await this.of(SITE_ID), typed),
    });
  }
}
