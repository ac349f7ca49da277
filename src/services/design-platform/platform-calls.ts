import { inject, Injectable } from '@angular/core';
import { Toasts } from '../feedback/toasts';
import type { Kind } from '../requests/reader';
import type { PlatformReply } from '../requests/replies';
import { type Write, Writes } from '../writes/writes';
import { granted, ifGranted, isTokenExpired, withReason } from './platform-replies';
import { PlatformTokens } from './platform-tokens';

/** A list that shows the designs of several leads follows this: `followWrites(DESIGNS, …)`. */
export const DESIGNS = 'designs';

/**
 * What every call to the design platform has in common. One that an expired token has kept from being answered is sent
 * once more with a new token. What stores something goes through `store`.
 */
@Injectable({ providedIn: 'root' })
export class PlatformCalls {
  static readonly isOfEachView = true;

  private readonly tokens = inject(PlatformTokens);
  private readonly toasts = inject(Toasts);
  private readonly writes = inject(Writes);

  async call<Reply>(send: () => Promise<Reply>): Promise<Reply> {
    try {
      return await send();
    } catch (failure) {
      if (!isTokenExpired(failure)) throw failure;
      await this.tokens.refreshPELTAAccessToken();
      return send();
    }
  }

  /** A reply whose fields count only when its status says so; any other gives nothing. */
  async read<Fields>(send: () => Promise<PlatformReply>, fields: Kind<Fields>): Promise<Fields | undefined> {
    const reply = await this.call(send);
    return granted(reply) ? fields.read(reply) : undefined;
  }

  /** Stores something about a lead on the platform. What else is stored about that lead doesn't wait for it. */
  store<Basis>(siteId: string, write: Write<PlatformReply, Basis>): Promise<PlatformReply> {
    const send: typeof write.send = (turn, basis) => this.call(() => write.send(turn, basis));
    return this.writes.write(siteId, { ...write, send, queue: `platform ${siteId}` });
  }

  /** Changes a lead's design. It rejects with the platform's reason unless the reply says that this was done. */
  async change<Basis>(siteId: string, write: Write<PlatformReply, Basis>): Promise<PlatformReply> {
    const send: typeof write.send = async (turn, basis) => ifGranted(await write.send(turn, basis));
    try {
      return await this.store(siteId, { ...write, send, lists: [DESIGNS] });
    } catch (failure) {
      throw withReason(failure);
    }
  }

  /** For a screen whose own request to the platform has failed: renews an expired token, and says what happens. */
  async reportFailure(
    failure: unknown,
    whenRenewed = 'Access token refreshed,Please try again!',
  ): Promise<void> {
    if (!isTokenExpired(failure)) {
      this.toasts.showToast('Unexpected errror occured please try again later!');
      return;
    }
    this.toasts.showToast('Access Token Expired,Please wait refreshing token!');
    await this.tokens.refreshPELTAAccessToken();
    this.toasts.showToast(whenRenewed);
  }
}
