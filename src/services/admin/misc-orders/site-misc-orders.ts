import { inject, Injectable } from '@angular/core';
import { isOpen, miscOrder, type MiscOrderRow } from '../../records/misc-orders/misc-order';
import {
  editOf,
  hasEdits,
  isOrderOf,
  isSameOrder,
  miscOrderKey,
  UPDATED_MEANWHILE,
} from '../../records/misc-orders/misc-orders';
import { answerOf } from '../../requests/answers';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { id, list, needed } from '../../requests/reader';
import { FOUND } from '../../requests/replies';
import { Changes } from '../../writes/changes';
import { AGAIN } from '../../writes/writes';
import { olderRequest, olderWrite, type RequestLook } from '../requests/older-request';
import { type FoldedMiscOrder, foldMiscOrder, miscOrderQuery } from './misc-order-query';
import type { miscOrderEditLine, NewMiscOrder } from './misc-order-records';

const newId = needed(id);

/** Reads and stores a site's misc orders. Each operation shows a loader, and rejects when it fails. */
@Injectable({ providedIn: 'root' })
export class SiteMiscOrders {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly changes = inject(Changes);
  private readonly api = inject(LoginApiProvider);

  /** Reads all orders of the site, or only the one with this id. */
  async getMiscorders(siteId: string | number, orderId?: string | number): Promise<FoldedMiscOrder[]> {
    const orders = await this.select(siteId, orderId, {
      loader: 'Loading Miscellaneous Order...',
      failure: 'Miscellaneous Order fetching failed !',
    });
    return orders.map(foldMiscOrder);
  }

  /**
   * Creates an order, in whatever stage the site is by now, and gives its id. A site can have several orders
   * that are alike. So the user is asked before a second one while the first is open, and after a lost reply
   * only an order that is new counts as this one.
   */
  async create(order: NewMiscOrder): Promise<number | string> {
    const { SITE_ID, PRODUCT_DETAILS } = order;
    const reply = await this.store<(number | string)[]>(
      SITE_ID,
      {
        kind: 'misc order',
        operation: this.api.CreateMiscOrder,
        answer: newId,
        entries: order,
        before: async ({ ask }) => {
          const orders = await this.select(SITE_ID);
          if (orders.some((earlier) => isOpen(earlier) && isOrderOf(earlier, PRODUCT_DETAILS)))
            await ask(AGAIN);
          return orders.map((earlier) => earlier.MISC_ORDER_ID);
        },
        find: async (earlier) => {
          const added = (await this.select(SITE_ID)).filter(
            (other) => !earlier.includes(other.MISC_ORDER_ID),
          );
          const own = added.find((other) => isSameOrder(other, PRODUCT_DETAILS));
          return own && { ...FOUND, USER_DATA: own.MISC_ORDER_ID };
        },
      },
      { loader: 'Saving your Data...', needs: 'OK and SUCCESS' },
    );
    return answerOf(newId)(reply);
  }

  /**
   * Stores the correction of an order, with a line for each of its products. It is turned down if somebody
   * else has edited the order since it was `seen`.
   */
  async EditProduct(
    seen: FoldedMiscOrder,
    PRODUCT_DETAILS: ReturnType<typeof miscOrderEditLine>[],
  ): Promise<void> {
    const { SITE_ID, MISC_ORDER_ID } = seen;
    const current = async () => (await this.select(SITE_ID, MISC_ORDER_ID))[0];
    await this.store(
      SITE_ID,
      {
        kind: miscOrderKey(MISC_ORDER_ID),
        operation: this.api.EditMiscOrder,
        entries: { PRODUCT_DETAILS },
        another: 'replaces',
        before: async ({ isCorrection }) => {
          if (isCorrection || editOf(seen) === editOf(await current())) return;
          this.changes.turnDown(UPDATED_MEANWHILE, SITE_ID);
        },
        find: async () => hasEdits(await current(), PRODUCT_DETAILS),
      },
      {
        loader: 'Updating Miscellaneous Order...',
        failure: 'Miscellaneous Order failed to Update !',
        needs: 'OK and SUCCESS',
      },
    );
  }

  private select(
    siteId: string | number,
    orderId?: string | number,
    look?: RequestLook,
  ): Promise<MiscOrderRow[]> {
    return this.request(this.api.GetMiscOrders, miscOrderQuery(siteId, orderId), {
      ...look,
      needs: 'OK and SUCCESS',
      mayBeNone: true,
      answer: list(miscOrder),
    });
  }
}
