import { inject, Injectable } from '@angular/core';
import { SecureStore } from '../device/secure-store';
import { Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { granted, isTokenExpired } from './platform-replies';

/** The signed-in user's access and refresh tokens for the design platform. Neither operation ever rejects. */
@Injectable({ providedIn: 'root' })
export class PlatformTokens {
  private readonly http = inject(HttpHelper);
  private readonly secrets = inject(SecureStore);
  private readonly toasts = inject(Toasts);

  /** Fetches both tokens. The caller needn't wait for them, since calls to the platform do. */
  getPELTAAccesstoken(): Promise<void> {
    const login = this.logIn();
    this.http.holdPlatformCalls(login);
    return login;
  }

  async refreshPELTAAccessToken(): Promise<void> {
    if (!(await this.secrets.get('PELTA_RT'))) return this.getPELTAAccesstoken();
    try {
      const reply = await this.http.tokenRefreshVazeva();
      if (granted(reply)) await this.secrets.set('PELTA_AT', reply?.accessToken ?? '');
    } catch (failure) {
      if (isTokenExpired(failure)) await this.getPELTAAccesstoken();
      else
        this.toasts.showToast(
          'Please try again later.Failed to refresh access token for designing platform.!!',
        );
    }
  }

  private async logIn(): Promise<void> {
    try {
      const reply = await this.http.vazevaLogin();
      const tokens = granted(reply) && reply?.accessToken && reply.refreshToken ? reply : {};
      await Promise.all([
        this.secrets.set('PELTA_AT', tokens.accessToken ?? ''),
        this.secrets.set('PELTA_RT', tokens.refreshToken ?? ''),
      ]);
    } catch {
      this.toasts.showToast('Please try again later.Error fetching access token for designing platform.!!');
    }
  }
}
