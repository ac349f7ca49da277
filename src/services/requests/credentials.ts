import { inject, Injectable } from '@angular/core';
import { SecureStore } from '../device/secure-store';
import { refusal } from './replies';
import { hasStatus } from './send';

const TRY_AGAIN = 'You are signed in again. This has not been saved yet: please try once more.';

/** Gives the user's credentials to the calls of the services, and renews them when a service refuses them. */
@Injectable({ providedIn: 'root' })
export class Credentials {
  private readonly secrets = inject(SecureStore);

  /** Has the user sign in again, and gives whether they did. The app sets it: requests know no dialogs. */
  renew: () => Promise<boolean> = () => Promise.resolve(false);

  /**
   * Makes a call as the signed-in user. After a 401 (a changed or expired password) the user signs in
   * again, and a read is repeated. A call that `stores` something isn't, as it may rest on outdated reads.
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
