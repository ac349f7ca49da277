import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { type ApiResponse, rows } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { DeskSiteRow, DeskUsers } from './desk-site';

/** What lies on the desks, and who works there. These operations take the user's id for the dealer code. */
@Injectable({ providedIn: 'root' })
export class Desks {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);

  async sites(desk: 'getSiteDc' | 'getSiteTc'): Promise<DeskSiteRow[]> {
    const request = { AGENT_CODE: this.user.USERNAME() };
    return rows(await this.http.postMethod<DeskSiteRow[]>(ApiEndpoints[desk], request));
  }

  designCentreMembers(): Promise<ApiResponse<DeskUsers>> {
    return this.http.getMethod(ApiEndpoints.dcAuth(this.user.USERNAME()));
  }

  members(desk: 'ho_tech_Auth' | 'ol_Auth'): Promise<ApiResponse<DeskUsers>> {
    return this.http.postMethod(ApiEndpoints[desk], { AGENT_CODE: this.user.USERNAME() });
  }
}
