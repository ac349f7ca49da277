import { ANY_ORDER, type MiscOrderRow } from '../../records/misc-orders/misc-order';
import { shownDay } from '../../values/dates';
import { textOf } from '../../values/held';

/** The body of `GetMiscOrders`. Without an order's id it asks for all orders of the site. */
export const miscOrderQuery = (siteId: string | number, orderId: string | number = 0) => ({
  ...ANY_ORDER,
  SITE_ID: Number(siteId),
  MISC_ORDER_ID: Number(orderId),
});

/** An order as lists show it: with the names of all its products, and the status and dates of the last. */
export function foldMiscOrder(order: MiscOrderRow) {
  const last = order.PRODUCT.at(-1);
  return {
    ...order,
    PRODUCTS: order.PRODUCT.flatMap(({ PRODUCT_NAME }) => PRODUCT_NAME || []).join(', '),
    CURRENT_STATUS: last?.CURRENT_STATUS,
    CURRENT_STATUS_DATE: last?.CURRENT_STATUS_DATE,
    ORDERED_DATE: last?.CREATED_AT,
    DISPATCHED_DATE: last?.WHEN_DISPATCHED_DATE,
    RECEIVED_DATE: last?.WHEN_RECEIVED_DATE,
    INSTALLATION_DATE: last?.INSTALLATION_END_DATE,
    DROP_REASON: last?.DROP_REASON,
    REFER_BACK_REASON: last?.REFER_BACK_REASON,
  };
}

export type FoldedMiscOrder = ReturnType<typeof foldMiscOrder>;

/** The text below an order's number in a list. */
export function summaryOf(order: FoldedMiscOrder): string {
  const [since, reason] = [shownDay(order.CURRENT_STATUS_DATE), reasonOf(order)];
  const status = `Status: ${textOf(order.CURRENT_STATUS)}${since && ` (${since})`}`;
  return [`Products: ${order.PRODUCTS}`, status, ...(reason ? [`Reason: ${reason}`] : [])].join('\n');
}

/** Why the order was dropped or referred back. In any other state it has no reason to show. */
export function reasonOf({
  CURRENT_STATUS,
  DROP_REASON,
  REFER_BACK_REASON,
}: FoldedMiscOrder): string | undefined {
  if (CURRENT_STATUS === 'DROPPED') return textOf(DROP_REASON);
  return CURRENT_STATUS === 'ILF_REFFERED_BACK' ? textOf(REFER_BACK_REASON) : undefined;
}
