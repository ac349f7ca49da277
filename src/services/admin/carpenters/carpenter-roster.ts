import { inject, Injectable } from '@angular/core';
import { carpenter, type CarpenterId, type CarpenterRecord } from '../../records/carpenters/carpenter';
import { ANY_CARPENTER, CARPENTERS } from '../../records/carpenters/carpenters';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { answerOf } from '../../requests/answers';
import { id, list, needed } from '../../requests/reader';
import { FOUND } from '../../requests/replies';
import { AdminUser } from '../../session/admin-user';
import { olderRequest, olderWrite, type RequestLook } from '../requests/older-request';
import type { NewCarpenterRecord } from './carpenter-rules';

const newId = needed(id);

/** The signed-in user's carpenters. Both operations reject as `olderRequest` does. */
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

  /** Resolves with the new id. A failure is told. */
  async saveCarpenter(added: NewCarpenterRecord): Promise<CarpenterId> {
    const reply = await this.store<CarpenterId[]>(
      CARPENTERS,
      {
        kind: 'carpenter',
        operation: this.api.addCarpenter,
        answer: newId,
        record: added,
        before: async () => (await this.getCarpenters()).map(({ CARPENTER_ID }) => CARPENTER_ID),
        find: async (earlier) => {
          const own = (await this.getCarpenters()).find(
            ({ CARPENTER_ID, CARPENTER_NAME, CARPENTER_MOBILE }) =>
              !earlier.includes(CARPENTER_ID) &&
              CARPENTER_NAME === added.CARPENTER_NAME &&
              CARPENTER_MOBILE === added.CARPENTER_MOBILE,
          );
          return own && { ...FOUND, USER_DATA: own.CARPENTER_ID };
        },
      },
      {
        loader: 'Saving Carpenter Details...',
        failure: 'Creation of New Carpenter failed !',
        needs: 'OK and SUCCESS',
      },
    );
    return answerOf(newId)(reply);
  }
}
