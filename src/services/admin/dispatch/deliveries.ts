import { inject, Injectable } from '@angular/core';
import { deliveryFilter } from '../../records/dispatch/take-delivery';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { rows } from '../../requests/replies';
import { shownDay } from '../../values/dates';
import { olderRequest } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import type { TakeDeliveryRecord } from './take-delivery';

/** Without `CREATED_AT` a row is no delivery yet, and only tells how many boxes were sent. */
export type DispatchDetails = Partial<TakeDeliveryRecord> & { CREATED_AT?: string | null };

/** "05-Mar-2024": when the last delivery was taken. Empty while none was. */
export const deliveryCreatedAt = (details: readonly DispatchDetails[]) =>
  shownDay(details.at(-1)?.CREATED_AT);

@Injectable({ providedIn: 'root' })
export class Deliveries {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);

  /** A site's deliveries, oldest first. It shows no loader, and rejects without telling. */
  async getDispatchDetails({ SITE_ID }: SiteRecord): Promise<DispatchDetails[]> {
    const query = deliveryFilter(SITE_ID);
    return rows(
      await this.request<DispatchDetails[]>(this.api.GetDispatchDetails, query, {
        needs: 'OK and SUCCESS',
        after: [this.api.CreateDispatchDetails],
      }),
    );
  }
}
