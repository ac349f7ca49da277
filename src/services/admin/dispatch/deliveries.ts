import { inject, Injectable } from '@angular/core';
import { deliveryFilter, type StoredDelivery, storedDelivery } from '../../records/dispatch/take-delivery';
import { answerOf } from '../../requests/answers';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { shownDay } from '../../values/dates';
import { olderRequest } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';

/** "05-Mar-2024": when the last delivery was taken. Empty while none was. */
export const deliveryCreatedAt = (details: readonly StoredDelivery[]) => shownDay(details.at(-1)?.CREATED_AT);

@Injectable({ providedIn: 'root' })
export class Deliveries {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);

  /** A site's deliveries, oldest first. It shows no loader, and rejects without telling. */
  async getDispatchDetails({ SITE_ID }: SiteRecord): Promise<StoredDelivery[]> {
    const query = deliveryFilter(SITE_ID);
    return answerOf(list(storedDelivery))(
      await this.request(this.api.GetDispatchDetails, query, {
        needs: 'OK and SUCCESS',
        after: [this.api.CreateDispatchDetails],
      }),
    );
  }
}
