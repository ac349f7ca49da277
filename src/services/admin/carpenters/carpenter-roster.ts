import { inject, Injectable } from '@angular/core';
import {
  ANY_CARPENTER,
  carpenter,
  type CarpenterId,
  type CarpenterRecord,
} from '../../records/carpenters/carpenter';
import { CARPENTERS, KNOWN_CARPENTER } from '../../records/carpenters/carpenters';
import { answerOf } from '../../requests/answers';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { id, list, needed } from '../../requests/reader';
import { FOUND, refusal } from '../../requests/replies';
import { AdminUser } from '../../session/admin-user';
import { olderRequest, olderWrite, type RequestLook } from '../requests/older-request';
import type { NewCarpenterRecord } from './carpenter-rules';

const newId = needed(id);

/** Reads and stores the signed-in user's carpenters. Both operations reject as `olderRequest` does. */
@Injectable({ providedIn: 'root' })
export class CarpenterRoster {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);

  async getCarpenters(look?: RequestLook): Promise<CarpenterRecord[]> {
    const query = { ...ANY_CARPENTER, CREATED_BY: this.user.PCode() };
    const options = { ...look, needs: 'OK and SUCCESS', mayBeNone: true, answer: list(carpenter) } as const;
    return this.request(this.api.GetCarpenter, query, options);
  }

  /** Stores a carpenter, and gives his new id. */
  async saveCarpenter(added: NewCarpenterRecord): Promise<CarpenterId> {
    const { CARPENTER_NAME, CARPENTER_MOBILE } = added;
    const stored = async () =>
      (await this.getCarpenters()).find(
        (other) => other.CARPENTER_NAME === CARPENTER_NAME && other.CARPENTER_MOBILE === CARPENTER_MOBILE,
      );
    const reply = await this.store(
      CARPENTERS,
      {
        kind: 'carpenter',
        operation: this.api.addCarpenter,
        answer: newId,
        entries: added,
        before: async () => {
          if (await stored()) throw refusal(KNOWN_CARPENTER);
        },
        find: async () => {
          const own = await stored();
          return own && { ...FOUND, USER_DATA: own.CARPENTER_ID };
        },
      },
      { loader: 'Saving Carpenter Details...', needs: 'OK and SUCCESS' },
    );
    return answerOf(newId)(reply);
  }
}
