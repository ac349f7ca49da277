import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, rows } from '../../requests/replies';
import { type MiscOrderRow, NO_FOLLOW_UP, SIZES } from './misc-order';

/** The service wants every key of a query, although only three select. */
const ANY_ORDER = {
  ...NO_FOLLOW_UP,
  ...Object.fromEntries(SIZES.map((size) => [size, '0.0'])),
  ...{
    MISTAKE_HEAD: '',
    ISSUES: '',
    COLOR: '',
    PRODUCT_NAME: '',
    ADDITIONAL_REMARKS: '',
    QUANTITY_REQUIREMENT: 0,
  },
  ...{ ID: 0, CLIENT_ADDRESS: '', CREATED_BY: '', DEALER_CODE: '', DEALER_NAME: '', UPDATED_BY: '' },
  ...{ MISC_ORDER_CREATION_STAGE: '', TYPE_OF_ADDRESS: '' },
};

/** Every operation rejects when it is refused. */
@Injectable({ providedIn: 'root' })
export class MiscOrders {
  private readonly http = inject(HttpHelper);

  /** Either the orders that were raised from the service screen, or all others. */
  ofSite(siteId: string | number, { service = false } = {}): Promise<MiscOrderRow[]> {
    return this.getMiscOrder({
      SITE_ID: Number(siteId),
      MISC_ORDER_ID: 0,
      MISC_SERVICE: service ? 'SERVICE' : '',
    });
  }

  private async getMiscOrder(selection: object): Promise<MiscOrderRow[]> {
    const reply = await this.http.postMethod<MiscOrderRow[]>(ApiEndpoints.getMiscOrder, {
      ...ANY_ORDER,
      ...selection,
    });
    return rows(accepted(reply)).map((order) => ({
      ...order,
      PRODUCT: Array.isArray(order.PRODUCT) ? order.PRODUCT : [],
    }));
  }
}
