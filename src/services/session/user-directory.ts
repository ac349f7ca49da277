import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { succeeded } from '../requests/replies';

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
}
