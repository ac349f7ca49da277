import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../../events/app-events';
import { miscOrder } from '../../records/misc-orders/misc-order';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { olderRequest } from '../requests/older-request';
import { type FoldedMiscOrder, foldMiscOrder, miscOrderQuery } from './misc-order-query';

/** A site's misc orders. Each operation shows its loader, tells a failure, and then rejects. */
@Injectable({ providedIn: 'root' })
export class SiteMiscOrders {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly events = inject(AppEvents);

  /** All of them, or the one with this id. */
  async getMiscorders(siteId: string | number, orderId?: string | number): Promise<FoldedMiscOrder[]> {
    const orders = await this.request(this.api.GetMiscOrders, miscOrderQuery(siteId, orderId), {
      loader: 'Loading Miscellaneous Order...',
      failure: 'Miscellaneous Order fetching failed !',
      after: [this.api.CreateMiscOrder, this.api.EditMiscOrder],
      needs: 'OK and SUCCESS',
      answer: list(miscOrder),
    });
    return orders.map(foldMiscOrder);
  }

  async EditProduct(PRODUCT_DETAILS: object[]): Promise<void> {
    await this.request(
      this.api.EditMiscOrder,
      { PRODUCT_DETAILS },
      {
        loader: 'Updating Miscellaneous Order...',
        failure: 'Miscellaneous Order failed to Update !',
        needs: 'OK and SUCCESS',
      },
    );
    this.events.publish('miscOrderStored');
  }
}
