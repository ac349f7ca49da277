import { inject, Injectable, Injector } from '@angular/core';
import { PlatformTokens } from '@services/design-platform/platform-tokens';
import { readDeviceFacts } from '@services/device/device-facts';
import { DevicePosition } from '@services/device/device-position';
import { DeviceStorage } from '@services/device/device-storage';
import { SecureStore } from '@services/device/secure-store';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { failureText, nonEmpty, succeeded } from '@services/requests/replies';
import { RequestFailure, whileWanted } from '@services/requests/send';
import { AdminUser } from '@services/session/admin-user';
import { type AuthorizationData, dealerList } from '@services/session/authorization';
import { authorizedBy, Session } from '@services/session/session';
import { environment, isAdminApp } from '@services/settings/environment';
import { untilLoaded } from '@services/values/until-loaded';
import { UnsentFiles } from '@services/views/unsent-files';
import { basicCredentials } from './credentials';
import { firstScreenOf } from './first-screens';
import * as refusals from './refusals';

/**
 * Signs a user in: the login, then dealer lookup and device tracking side by side, then the authorization and
 * the first screen.
 */
@Injectable({ providedIn: 'root' })
export class SignIn {
  private readonly http = inject(HttpHelper);
  private readonly provider = inject(LoginApiProvider);
  private readonly storage = inject(DeviceStorage);
  private readonly secrets = inject(SecureStore);
  private readonly position = inject(DevicePosition);
  private readonly session = inject(Session);
  private readonly admin = inject(AdminUser);
  private readonly tokens = inject(PlatformTokens);
  private readonly navigation = inject(Navigation);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly unsent = inject(UnsentFiles);
  private readonly deviceFacts = readDeviceFacts().catch(() => undefined);
  private readonly injector = inject(Injector);
  private attempts = 0;
  /** The id of the user who has signed in last since the app was opened. */
  private lastUser?: string;

  /** Signs in, or tells the user why that failed, and never rejects. Replaces an attempt under way. */
  async run(userId: string, password: string): Promise<void> {
    this.attempts++;
    this.loader.dismissLoader();
    try {
      const user = await this.loader.during(this.chain(userId, password), 'Authenticating...');
      await (user ? this.enter(user) : this.enterAsAdministrator());
    } catch (failure) {
      this.tellFailure(failure);
    }
  }

  /** Takes the new password of a user whose old one no longer works. Resolves with whether it is right. */
  async renew(password: string): Promise<boolean> {
    const userId = (await this.storage.get('PCode')) ?? '';
    try {
      const credentials = basicCredentials(userId, password);
      // If the user logs out meanwhile, this never ends, so that nothing is stored for them.
      const login = this.http.whileCurrent(this.callLogin(credentials));
      await this.loader.during(login, 'Authenticating...');
      await this.keepSecrets(password, credentials);
      return true;
    } catch (failure) {
      this.tellFailure(failure);
      return false;
    }
  }

  private tellFailure(failure: unknown): void {
    if (failure instanceof refusals.SignInRefusal) void this.dialogs.notice(failure.title, failure.text);
    else this.toasts.showFailure(failure);
  }

  /** Resolves with the authorized user, or with nothing in the administrator build. */
  private async chain(userId: string, password: string): Promise<AuthorizationData | undefined> {
    const credentials = basicCredentials(userId, password);
    // Nothing is stored before the login has succeeded. Other tabs reload when the stored user changes, and a
    // mistyped password must not cause that.
    await this.callLogin(credentials);
    await this.takeOver(userId);
    // The steps below and the design platform's login read these values from storage.
    await Promise.all([
      this.storage.set({ USERID: '', PCode: userId }),
      this.keepSecrets(password, credentials),
    ]);
    const tracking = this.tracker(userId, credentials);
    // If tracking and dealer lookup both fail, only the lookup's reason is shown, as it helps more.
    tracking.catch(() => undefined);
    const dealerCode = isAdminApp ? '' : await this.getDealer(userId);
    await tracking;
    await this.storage.set({
      SESSION: 'true',
      Authorization_Details: JSON.stringify({ AGENT_CODE: userId, DEALER_CODE: dealerCode }),
    });
    return isAdminApp ? undefined : this.Authorization(userId, dealerCode);
  }

  /**
   * Removes what belongs to the last user when somebody else signs in. From some first screens, Back leads to
   * the login without a logout.
   */
  private async takeOver(userId: string): Promise<void> {
    const before = this.lastUser ?? (await this.storage.get('PCode'));
    this.lastUser = userId;
    if (userId === before) return;
    await this.session.forgetUser();
    this.unsent.startOver();
    if (before) await this.storage.remove('hasBackgroundNotification');
  }

  private async keepSecrets(password: string, credentials: string): Promise<void> {
    await Promise.all([this.secrets.set('password', password), this.secrets.set('CREDENTIALS', credentials)]);
  }

  /** Calls the login. Only a missing network or a wrong password ends the sign-in at this point. */
  private async callLogin(credentials: string): Promise<void> {
    const result = (await this.unlessReplaced(this.provider.login(credentials))) as {
      status?: unknown;
    } | null;
    if (result?.status === 0) throw new RequestFailure(0, 'No connection');
    if (result?.status === 401) throw refusals.loginFailed();
  }

  /** The first of the user's dealers that has a code becomes the working dealer. */
  private async getDealer(userId: string): Promise<string> {
    const lookup = this.unlessReplaced(this.http.getMethod(ApiEndpoints.getDealerList(userId)));
    const reply = await lookup.then(nonEmpty).catch((failure) => {
      throw refusals.dealerLookupFailed(failureText(failure)) ?? failure;
    });
    if (!succeeded(reply)) throw refusals.dealerLookupRefused(reply.USER_DATA);
    const dealers = dealerList.read(reply.USER_DATA)?.DEALERS ?? [];
    const working = dealers.find(({ VALUE }) => VALUE) ?? dealers[0];
    if (!working) throw refusals.dealerLookupRefused('No dealers specified');
    await this.storage.set({ dealerList: JSON.stringify(dealers) });
    return working.VALUE;
  }

  private async tracker(userId: string, credentials: string): Promise<void> {
    const device = await this.deviceFacts;
    const record = {
      APP_NAME: environment.APP_NAME,
      APP_VERSION: environment.APP_VERSION,
      PCODE: userId,
      TERRITORY: '',
      DEVICE_UUID: device?.uuid ?? '',
      // Neither Android nor iOS tells an app the serial number.
      DEVICE_SERIAL_NUMBER: '',
      DEVICE_PLATFORM: device?.platform ?? '',
      DEEVICE_VERSION: device?.version ?? '',
      DEVICE_MANUFACTURER: device?.manufacturer ?? '',
      DEVICE_MODEL: device?.model ?? '',
      GEOLOCATION: this.position.location,
      NETWORK_TYPE: device?.networkType ?? '',
      DEALER_CODE: '',
    };
    if (!succeeded(await this.unlessReplaced(this.provider.getTrackingDetails(record, credentials))))
      throw refusals.trackingFailed();
  }

  private async Authorization(userId: string, dealerCode: string): Promise<AuthorizationData> {
    const reply = nonEmpty(await this.unlessReplaced(this.session.authorize(userId, dealerCode)));
    const user = authorizedBy(reply);
    if (!user) throw refusals.authorizationRefused(reply.USER_DATA);
    return user;
  }

  /** Drops the reply when a new attempt has begun. Otherwise the old attempt would go on beside it. */
  private unlessReplaced<Reply>(request: Promise<Reply>): Promise<Reply> {
    const attempt = this.attempts;
    return whileWanted(request, () => attempt === this.attempts);
  }

  private async enter(user: AuthorizationData): Promise<void> {
    const { FIRST_NAME, LAST_NAME, OFFICIAL_MOBILE, DESIGNATION, USERNAME, DEALER_CODE } = user;
    this.session.applyAuthorization(user);
    void this.tokens.getPELTAAccesstoken();
    await this.storage.set({
      // The older screens look for the dealer code under this name.
      USERID: DEALER_CODE,
      DEALER_DATA: JSON.stringify(user.DEALER_DATA),
      FIRST_NAME,
      LAST_NAME,
      OFFICIAL_MOBILE,
      DESIGNATION,
      USERNAME,
      DEALER_CODE,
    });

    const first = firstScreenOf(DESIGNATION);
    if (!first) return;
    if (first.hasMenu) void this.session.getRoleAccess();
    await (first.hasMenu ? this.navigation.openArea(first.screen) : this.navigation.push(first.screen));
    // The dashboard itself opens a waiting message.
    if (first.screen === 'DashboardPage') return;
    untilLoaded(() => import('@services/openers/waiting-message'))
      .then(({ WaitingMessage }) => this.injector.get(WaitingMessage).open('push'))
      .catch((failure: unknown) => console.warn('No waiting message could be opened', failure));
  }

  private async enterAsAdministrator(): Promise<void> {
    await this.storage.set({
      FIRST_NAME: 'ADMIN',
      LAST_NAME: 'ADMIN',
      DESIGNATION: 'ADMIN',
      USERNAME: 'ADMIN',
      OFFICIAL_MOBILE: '',
      DEALER_CODE: '',
    });
    await this.admin.signIn();
    await this.navigation.push('LeadcapturePage', { param1: '', param2: '' });
  }
}
