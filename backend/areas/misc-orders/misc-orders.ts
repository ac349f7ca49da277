import {
  type MiscOrderRow,
  type MiscOrderState,
  SIZES,
  type Size,
} from '../../../src/services/records/misc-orders/misc-order.ts';
import type { LeadInfo } from '../../../src/services/records/lead.ts';
import { type Area, ok } from '../../area.ts';
import { moment } from '../../dates.ts';
import { type Store, table } from '../../store/store.ts';

export interface StoredOrder extends MiscOrderRow {
  SITE_ID: string;
  /** "SERVICE" or empty. */
  MISC_SERVICE: string;
}

/** Oldest first. */
export const storedOrders = table(() => [] as StoredOrder[]);

export function seedMiscOrder(store: Store, lead: LeadInfo, CURRENT_STATUS: MiscOrderState): StoredOrder {
  const MISC_ORDER_ID = 9001 + storedOrders(store).length;
  const line = {
    ...(Object.fromEntries(SIZES.map((size) => [size, 600])) as Record<Size, number>),
    ...{
      ID: MISC_ORDER_ID * 100,
      MISTAKE_HEAD: 'Factory',
      ISSUES: 'Wrong size',
      COLOR: 'Ivory',
      QUANTITY_REQUIREMENT: 1,
    },
    ...{
      PRODUCT_NAME: 'Base shutter',
      ADDITIONAL_REMARKS: 'Too narrow',
      CURRENT_STATUS,
      CREATED_AT: moment(-2),
    },
  };
  const order = { MISC_ORDER_ID, SITE_ID: lead.SITE_ID, MISC_SERVICE: '', PRODUCT: [line] };
  storedOrders(store).push(order);
  return order;
}

export const miscOrders: Area = {
  operations: {
    'POST /api/main/getMiscOrder': ({ store, body }) => {
      const { SITE_ID, MISC_ORDER_ID, MISC_SERVICE } = body as Partial<StoredOrder>;
      return ok(
        storedOrders(store)
          .filter((order) => order.SITE_ID === String(SITE_ID))
          .filter((order) => !Number(MISC_ORDER_ID) || order.MISC_ORDER_ID === Number(MISC_ORDER_ID))
          .filter((order) => MISC_SERVICE === undefined || order.MISC_SERVICE === MISC_SERVICE),
      );
    },
  },

  seed(store) {
    const [, heldBack] = store.leads.filter((lead) => lead.INSTALLATION_PHASE === 'INSTALLATION_PHASE_2');
    if (heldBack) seedMiscOrder(store, heldBack, 'ILF_CREATED');
  },
};
