import { inject, Injectable } from '@angular/core';
import { type StoredDelivery, storedDelivery } from '../../records/dispatch/take-delivery';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { holds, list } from '../../requests/reader';
import { shownDay } from '../../values/dates';
import { olderRequest, olderWrite } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';
import { deliveryQuery, type TakeDeliveryRecord } from './take-delivery';

/** The day on which the last delivery was taken, such as "05-Mar-2024". Empty if there was none. */
export const deliveryCreatedAt = (details: readonly StoredDelivery[]) => shownDay(details.at(-1)?.CREATED_AT);

/** The last delivery, if one has been taken. */
export const takenDelivery = (details: readonly StoredDelivery[]) =>
  deliveryCreatedAt(details) ? details.at(-1) : undefined;

@Injectable({ providedIn: 'root' })
export class Deliveries {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly sites = inject(Sites);
  private readonly api = inject(LoginApiProvider);

  /** Reads a site's deliveries, oldest first. It shows no loader, and rejects without an alert. */
  getDispatchDetails({ SITE_ID }: SiteRecord): Promise<StoredDelivery[]> {
    return this.request(this.api.GetDispatchDetails, deliveryQuery(SITE_ID), {
      needs: 'OK and SUCCESS',
      mayBeNone: true,
      answer: list(storedDelivery),
    });
  }

  /** Stores a site's delivery. It is turned down if the site has one already. */
  async add(site: SiteRecord, record: TakeDeliveryRecord): Promise<void> {
    await this.store(
      site.SITE_ID,
      {
        kind: 'delivery',
        operation: this.api.CreateDispatchDetails,
        entries: record,
        ...this.sites.onlyOne(site, {
          existing: async () => takenDelivery(await this.getDispatchDetails(site)),
          isOurs: (stored) => holds(storedDelivery, stored, record),
        }),
      },
      { loader: 'Saving your Data...', needs: 'OK and SUCCESS' },
    );
  }
}
