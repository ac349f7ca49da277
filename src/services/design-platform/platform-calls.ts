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
 * Sends calls to the design platform. If the token has expired, the call is sent once more with a new one.
 * What stores something goes through `store` or `change`.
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

  /** Reads the fields of a reply. Gives nothing unless the reply's status means success. */
  async read<Fields>(send: () => Promise<PlatformReply>, fields: Kind<Fields>): Promise<Fields | undefined> {
    const reply = await this.call(send);
    return granted(reply) ? fields.read(reply) : undefined;
  }

  /** Stores something about a lead on the platform. Writes to the main service don't wait for it. */
  store<Basis>(siteId: string, write: Write<PlatformReply, Basis>): Promise<PlatformReply> {
    const send: typeof write.send = (turn, basis) => this.call(() => write.send(turn, basis));
    return this.writes.write(siteId, { ...write, send, queue: `platform ${siteId}` });
  }

  /** Changes a lead's design. Rejects with the platform's reason unless the reply confirms the change. */
  async change<Basis>(siteId: string, write: Write<PlatformReply, Basis>): Promise<PlatformReply> {
    const send: typeof write.send = async (turn, basis) => ifGranted(await write.send(turn, basis));
    try {
      return await this.store(siteId, { ...write, send, lists: [DESIGNS] });
    } catch (failure) {
      throw withReason(failure);
    }
  }

  /** Reports the failure of a screen's own request. An expired token is renewed, and toasts say so. */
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
