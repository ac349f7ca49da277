import { inject, Injectable } from '@angular/core';
import { SecureStore } from '../device/secure-store';
import { Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { UserService } from '../session/user.service';
import { granted, isTokenExpired } from './platform-replies';

/**
 * The signed-in user's access and refresh tokens for the design platform. Neither operation ever rejects,
 * and an answer for a user who has left meanwhile is neither stored nor reported.
 */
@Injectable({ providedIn: 'root' })
export class PlatformTokens {
  private readonly http = inject(HttpHelper);
  private readonly secrets = inject(SecureStore);
  private readonly user = inject(UserService);
  private readonly toasts = inject(Toasts);

  /** Nobody needs to wait for it: calls to the platform do. */
  getPELTAAccesstoken(): Promise<void> {
    const login = this.logIn(this.user.USERNAME());
    this.http.holdPlatformCalls(login);
    return login;
  }

  async refreshPELTAAccessToken(): Promise<void> {
    const owner = this.user.USERNAME();
    try {
      const reply = await this.http.tokenRefreshVazeva();
      if (this.hasLeft(owner)) return;
      if (granted(reply)) await this.secrets.set('PELTA_AT', reply?.accessToken ?? '');
    } catch (failure) {
      if (this.hasLeft(owner)) return;
      if (isTokenExpired(failure)) await this.getPELTAAccesstoken();
      else
        this.toasts.showToast(
          'Please try again later.Failed to refresh access token for designing platform.!!',
        );
    }
  }

  private async logIn(owner: string): Promise<void> {
    try {
      const reply = await this.http.vazevaLogin();
      if (this.hasLeft(owner)) return;
      const tokens = granted(reply) && reply?.accessToken && reply.refreshToken ? reply : {};
      await Promise.all([
        this.secrets.set('PELTA_AT', tokens.accessToken ?? ''),
        this.secrets.set('PELTA_RT', tokens.refreshToken ?? ''),
      ]);
    } catch {
      if (this.hasLeft(owner)) return;
      this.toasts.showToast('Please try again later.Error fetching access token for designing platform.!!');
    }
  }

  /** There is no owner when a call that outlived the logout asks for a renewal. */
  private hasLeft(owner: string): boolean {
    return !owner || owner !== this.user.USERNAME();
  }
}
