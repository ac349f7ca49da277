import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../../events/app-events';
import type { CarpenterId, CarpenterRecord } from '../../records/carpenters/carpenter';
import { ANY_CARPENTER, soundCarpenter } from '../../records/carpenters/carpenters';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { rows } from '../../requests/replies';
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
    return rows(await this.request<CarpenterRecord[]>(this.api.GetCarpenter, query, options)).map(
      soundCarpenter,
    );
  }

  /** Resolves with the new id. A failure is told. */
  async saveCarpenter(carpenter: NewCarpenterRecord): Promise<CarpenterId> {
    const reply = await this.request<CarpenterId>(this.api.addCarpenter, carpenter, {
      loader: 'Saving Carpenter Details...',
      failure: 'Creation of New Carpenter failed !',
      needs: 'OK and SUCCESS',
    });
    this.events.publish('carpenterAdded');
    return reply.USER_DATA;
  }
}
