import { inject, Injectable } from '@angular/core';
import { SecureStore } from '../device/secure-store';
import { Toasts } from '../feedback/toasts';
import { HttpHelper, type PlatformTokenReply } from '../requests/http-helper';
import { RequestFailure } from '../requests/send';

export function isTokenExpired(failure: unknown): boolean {
  if (!(failure instanceof RequestFailure)) return false;
  const body = failure.error as { status?: unknown; type?: unknown } | null | undefined;
  return body?.status === false && body.type === 'TokenExpirationError';
}

const granted = (reply: PlatformTokenReply | null) => Number(reply?.status) === 1;

/** The design platform's access and refresh tokens. Neither operation ever rejects. */
@Injectable({ providedIn: 'root' })
export class PlatformTokens {
  private readonly http = inject(HttpHelper);
  private readonly secrets = inject(SecureStore);
  private readonly toasts = inject(Toasts);

  async getPELTAAccesstoken(): Promise<void> {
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

  async refreshPELTAAccessToken(): Promise<void> {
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
}
