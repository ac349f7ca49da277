import { inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { granted, ifGranted, isTokenExpired, type PlatformReply, withReason } from './platform-replies';
import { PlatformTokens } from './platform-tokens';

/** What a call does with the app's one loader, which its caller may have opened. */
export interface LoaderRule {
  /** Opens the loader with this text. */
  opens?: string;
  /** By default a call that opens the loader always closes it, and any other closes it on a failure. */
  closes?: 'always' | 'onFailure' | 'never';
}

export const PLEASE_WAIT: LoaderRule = { opens: 'Please wait...' };

/**
 * What every call to the design platform has in common. An expired token is renewed before the call fails.
 * The call is not repeated: the user's next try finds the new token.
 */
@Injectable({ providedIn: 'root' })
export class PlatformCalls {
  private readonly tokens = inject(PlatformTokens);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  async call<Reply>(request: Promise<Reply>, rule: LoaderRule = {}): Promise<Reply> {
    const { opens, closes = opens ? 'always' : 'onFailure' } = rule;
    if (opens) this.loader.showLoader(opens);
    try {
      const reply = await request;
      if (closes === 'always') this.loader.dismissLoader();
      return reply;
    } catch (failure) {
      if (closes !== 'never') this.loader.dismissLoader();
      if (isTokenExpired(failure)) await this.tokens.refreshPELTAAccessToken();
      throw failure;
    }
  }

  /** A reply whose fields count only when its status says so; any other gives null. */
  async read<Fields>(
    request: Promise<PlatformReply<Fields>>,
    rule?: LoaderRule,
  ): Promise<PlatformReply<Fields>> {
    const reply = await this.call(request, rule);
    return granted(reply) ? reply : null;
  }

  /** A change. It rejects with the platform's reason unless it was made, which `made` finds out from the reply. */
  async change<Fields>(
    request: Promise<PlatformReply<Fields>>,
    rule: LoaderRule = { closes: 'never' },
    made: <Reply extends PlatformReply>(reply: Reply) => Reply = ifGranted,
  ): Promise<PlatformReply<Fields>> {
    try {
      return await this.call(request.then(made), rule);
    } catch (failure) {
      throw withReason(failure);
    }
  }

  /** For a screen whose own request to the platform has failed: renews an expired token, and says what happens. */
  async reportFailure(
    failure: unknown,
    whenRenewed = 'Access token refreshed,Please try again!',
  ): Promise<void> {
    this.loader.dismissLoader();
    if (!isTokenExpired(failure)) {
      this.toasts.showToast('Unexpected errror occured please try again later!');
      return;
    }
    this.toasts.showToast('Access Token Expired,Please wait refreshing token!');
    await this.tokens.refreshPELTAAccessToken();
    this.toasts.showToast(whenRenewed);
  }
}
