import { inject, Injectable } from '@angular/core';
import { SecureStore } from '../device/secure-store';
import { refusal } from './replies';
import { hasStatus } from './send';

const TRY_AGAIN = 'You are signed in again. This has not been saved yet: please try once more.';

/** Whoever calls a service as the signed-in user has the credentials from here. */
@Injectable({ providedIn: 'root' })
export class Credentials {
  private readonly secrets = inject(SecureStore);

  /** Has the person sign in again, and tells whether that was done. The app gives it: requests know no dialogs. */
  renew: () => Promise<boolean> = () => Promise.resolve(false);

  /**
   * A 401 says that the password has changed or run out. Nothing has come of that call, so once the person has signed in
   * again a read is made anew. What `stores` something isn't: by then it may rest on outdated reads.
   */
  async use<Reply>(call: (credentials: string) => Promise<Reply>, stores = false): Promise<Reply> {
    const used = await this.secrets.get('CREDENTIALS');
    try {
      return await call(used ?? '');
    } catch (failure) {
      if (!hasStatus(failure, 401)) throw failure;
      const isRenewed = (await this.secrets.getLatest('CREDENTIALS')) !== used || (await this.renew());
      if (!isRenewed) throw failure;
      if (stores) throw refusal(TRY_AGAIN);
      return call((await this.secrets.get('CREDENTIALS')) ?? '');
    }
  }
}
