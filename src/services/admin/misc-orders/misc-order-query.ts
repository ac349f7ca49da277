import { ANY_ORDER, type MiscOrderLine, type MiscOrderState } from '../../records/misc-orders/misc-order';
import { textOf } from '../../values/held';

/** The body of `GetMiscOrders`. Without an order's id it asks for all orders of the site. */
export const miscOrderQuery = (siteId: string | number, orderId: string | number = 0) => ({
  ...ANY_ORDER,
  SITE_ID: Number(siteId),
  MISC_ORDER_ID: Number(orderId),
});

export type MiscOrderQuery = ReturnType<typeof miscOrderQuery>;

/** A row of its reply: an order, with a few fields of its site. */
export interface SiteMiscOrder {
  MISC_ORDER_ID: number | string;
  SITE_ID: number | string;
  PRODUCT?: MiscOrderLine[];
  CUST_ID?: string;
  CUSTOMER_NAME?: string;
  OWNER?: string;
  CURRENT_STAGE?: string;
  SITE_TYPE?: string;
}

/** An order as lists show it and hand it on: with the state and the dates of its last line. */
export interface FoldedMiscOrder extends SiteMiscOrder {
  /** The names of all lines. */
  PRODUCTS: string;
  CURRENT_STATUS?: MiscOrderState;
  CURRENT_STATUS_DATE?: string;
  ORDERED_DATE?: string;
  DISPATCHED_DATE?: string;
  RECEIVED_DATE?: string;
  INSTALLATION_DATE?: string;
  DROP_REASON?: string;
  REFER_BACK_REASON?: string;
}

export const linesOf = ({ PRODUCT }: SiteMiscOrder) =>
  Array.isArray(PRODUCT) ? PRODUCT.filter(Boolean) : [];

/** Gives a copy: `rows(reply).map(foldMiscOrder)`. */
export function foldMiscOrder(order: SiteMiscOrder): FoldedMiscOrder {
  const lines = linesOf(order);
  const last = lines.at(-1);
  return {
    ...order,
    PRODUCTS: lines
      .map((line) => textOf(line.PRODUCT_NAME))
      .filter(Boolean)
      .join(', '),
    ...(last && {
      CURRENT_STATUS: last.CURRENT_STATUS,
      CURRENT_STATUS_DATE: last.CURRENT_STATUS_DATE,
      ORDERED_DATE: last.CREATED_AT,
      DISPATCHED_DATE: last.WHEN_DISPATCHED_DATE,
      RECEIVED_DATE: last.WHEN_RECEIVED_DATE,
      INSTALLATION_DATE: last.INSTALLATION_END_DATE,
      DROP_REASON: last.DROP_REASON,
      REFER_BACK_REASON: last.REFER_BACK_REASON,
    }),
  };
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
