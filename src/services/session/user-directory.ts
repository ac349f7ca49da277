import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { confirmed, succeeded } from '../requests/replies';

export interface UserInfo {
  NAME: string;
  DESIGNATION: string;
}

/** Other users, by their id. */
@Injectable({ providedIn: 'root' })
export class UserDirectory {
  private readonly http = inject(HttpHelper);

  /** Null for an unknown user; rejects when the request fails. */
  async getUserInfo(userId: string): Promise<UserInfo | null> {
    const reply = await this.http.getMethod<UserInfo>(ApiEndpoints.getDesignation(userId));
    return succeeded(reply) ? reply.USER_DATA : null;
  }

  /** For a caller that tells the service's reasons apart: a refusal rejects too. */
  async requireUserInfo(userId: string): Promise<UserInfo | null> {
    return confirmed(await this.http.getMethod<UserInfo | null>(ApiEndpoints.getDesignation(userId)))
      .USER_DATA;
  }
}
