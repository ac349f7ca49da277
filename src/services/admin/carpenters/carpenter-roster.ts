import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../../events/app-events';
import { carpenter, type CarpenterId, type CarpenterRecord } from '../../records/carpenters/carpenter';
import { ANY_CARPENTER } from '../../records/carpenters/carpenters';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { id, list, needed } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { olderRequest, type RequestLook } from '../requests/older-request';
import type { NewCarpenterRecord } from './carpenter-rules';

/** The signed-in user's carpenters. Both operations reject as `olderRequest` does. */
@Injectable({ providedIn: 'root' })
export class CarpenterRoster {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly events = inject(AppEvents);

  async getCarpenters(look?: RequestLook): Promise<CarpenterRecord[]> {
    const query = { ...ANY_CARPENTER, CREATED_BY: this.user.PCode() };
    const options = { ...look, after: [this.api.addCarpenter], needs: 'OK and SUCCESS' } as const;
    return this.request(this.api.GetCarpenter, query, { ...options, answer: list(carpenter) });
  }

  /** Resolves with the new id. A failure is told. */
  async saveCarpenter(added: NewCarpenterRecord): Promise<CarpenterId> {
    const newId = await this.request(this.api.addCarpenter, added, {
      loader: 'Saving Carpenter Details...',
      failure: 'Creation of New Carpenter failed !',
      needs: 'OK and SUCCESS',
      answer: needed(id),
    });
    this.events.publish('carpenterAdded');
    return newId;
  }
}
