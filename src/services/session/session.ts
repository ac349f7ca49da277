import { inject, Injectable, signal } from '@angular/core';
import { DeviceStorage } from '../device/device-storage';
import { clearNativeStorage, storeInLocalStorage } from '../device/local-storage';
import { deviceType } from '../device/platform';
import { SecureStore } from '../device/secure-store';
import { AppEvents } from '../events/app-events';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { type ApiResponse, succeeded } from '../requests/replies';
import { isAdminApp } from '../settings/environment';
import { AdminUser } from './admin-user';
import {
  authorization,
  type AuthorizationData,
  type Counter,
  COUNTER_FIELDS,
  type RoleAccessData,
  roleAccess,
  type SignInData,
} from './authorization';
import { ADMINS, DNO_USERS, isOneOf } from './designations';
import { GatewayKey } from './gateway-key';
import { UserService } from './user.service';

export const LOGOUT_QUESTION = 'Are you sure you want to logout?';

/** The user whom a reply authorizes: nobody, if it reports success but names no user. */
export const authorizedBy = (reply: ApiResponse | undefined): AuthorizationData | undefined =>
  succeeded(reply) ? authorization.read(reply?.USER_DATA) : undefined;

/** What the authorization says about the signed-in user: who they are, what waits, and what they may open. */
@Injectable({ providedIn: 'root' })
export class Session {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly admin = inject(AdminUser);
  private readonly storage = inject(DeviceStorage);
  private readonly secrets = inject(SecureStore);
  private readonly gatewayKey = inject(GatewayKey);
  private readonly events = inject(AppEvents);

  /** The device's push address; a browser has none. */
  deviceToken = '';
  readonly counters = signal(countersOf({}));
  /** Absent until it has been loaded; the side menu has no entries until then. */
  readonly roleAccessData = signal<RoleAccessData | undefined>(undefined);
  readonly roleAccessFailed = signal(false);

  authorize(AGENT_CODE: string, DEALER_CODE: string): Promise<ApiResponse> {
    const device = { DEVICE_TYPE: deviceType, DEVICE_TOKEN: this.deviceToken };
    return this.http.postMethod(ApiEndpoints.authorization, { AGENT_CODE, DEALER_CODE, ...device });
  }

  applyAuthorization(data: AuthorizationData): void {
    const { FIRST_NAME, LAST_NAME, EMAIL, DESIGNATION, DEALER_CODE, USERNAME, DEALER_DATA } = data;
    const signInData: SignInData = {
      FIRST_NAME,
      LAST_NAME,
      EMAIL,
      DESIGNATION,
      DEALER_CODE,
      USERNAME,
      DEALER_DATA,
      ISDNO: isOneOf(DESIGNATION, DNO_USERS),
      ISADMIN: isOneOf(DESIGNATION, ADMINS),
    };
    this.user.updateSignedInData(signInData);
    storeInLocalStorage('USER_INFO', JSON.stringify(signInData));
    this.counters.set(countersOf(data));
  }

  /** Reads the side menu's counters again, in the background: after a failure nothing changes or is said. */
  async updateMenuCounter(): Promise<void> {
    if (isAdminApp) {
      this.counters.set(countersOf({}));
      return;
    }
    const dealerCode = this.user.DEALER_CODE();
    const reply = await this.authorize(this.user.USERNAME(), dealerCode || 'All').catch(() => undefined);
    const user = authorizedBy(reply);
    // A late reply must not undo a dealer switch.
    const isCurrent = dealerCode === this.user.DEALER_CODE();
    if (user && isCurrent) this.applyAuthorization(user);
  }

  /** Loads what the side menu offers, and then the key of the stored files. */
  async getRoleAccess(): Promise<void> {
    this.roleAccessData.set(undefined);
    this.roleAccessFailed.set(false);
    const path = ApiEndpoints.getRoleAccess(this.user.DESIGNATION());
    const reply = await this.http.getMethod(path).catch((failure: unknown) => {
      console.warn('The role access could not be loaded', failure);
    });
    if (!succeeded(reply) || !reply?.USER_DATA) return this.roleAccessFailed.set(true);
    this.roleAccessData.set(roleAccess.read(reply.USER_DATA) ?? {});
    this.events.publish('getMenu');
    await this.gatewayKey.renew();
  }

  /**
   * Tells the service and, once it has answered, forgets everything about the user, unless the logout was
   * `dropped` meanwhile.
   */
  async logoutApiCall(dropped?: AbortSignal): Promise<void> {
    const userId = this.user.USERNAME() || this.admin.PCode();
    const path = ApiEndpoints.postLogout({ userId, deviceType, deviceToken: this.deviceToken });
    await this.http.logOut(path, dropped);
    dropped?.throwIfAborted();
    await this.forgetUser();
    await this.storage.clear();
    clearNativeStorage();
  }

  /** A logout that sends nothing, and keeps the user id for the login form. */
  async logoutLocally(): Promise<void> {
    await this.forgetUser();
    await this.storage.remove('DEALER_CODE', 'DESIGNATION', 'FIRST_NAME', 'LAST_NAME');
  }

  /**
   * Forgets the user and their secrets. Call it before the storage is cleared: that makes other tabs start
   * anew, and these must find no password.
   */
  async forgetUser(): Promise<void> {
    this.http.abandonRequests();
    this.admin.signOut();
    this.user.forget();
    this.counters.set(countersOf({}));
    this.roleAccessData.set(undefined);
    this.gatewayKey.forget();
    await this.secrets.clear();
  }
}

function countersOf(data: Partial<AuthorizationData>): Record<Counter, number> {
  const counts = Object.entries(COUNTER_FIELDS).map(([counter, field]) => [
    counter,
    Number(data[field] ?? 0),
  ]);
  return Object.fromEntries(counts) as Record<Counter, number>;
}
