import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { record, text, type ValueOf } from '../requests/reader';
import { confirmed, succeeded } from '../requests/replies';

const userInfo = record({ NAME: text, DESIGNATION: text });

type UserInfo = ValueOf<typeof userInfo>;

/** Other users, by their id. */
@Injectable({ providedIn: 'root' })
export class UserDirectory {
  private readonly http = inject(HttpHelper);

  /** Null for an unknown user; rejects when the request fails. */
  async getUserInfo(userId: string): Promise<UserInfo | null> {
    const reply = await this.http.getMethod(ApiEndpoints.getDesignation(userId));
    return (succeeded(reply) && userInfo.read(reply?.USER_DATA)) || null;
  }

  /** As `getUserInfo`, but also rejects after a refusal, for a caller that needs the service's reason. */
  async requireUserInfo(userId: string): Promise<UserInfo | null> {
    const reply = confirmed(await this.http.getMethod(ApiEndpoints.getDesignation(userId)));
    return userInfo.read(reply.USER_DATA) ?? null;
  }
}
