import type {
  MiscOrderEditLine,
  MiscOrderRecord,
} from '../../../src/services/records/misc-orders/misc-order.ts';
import { type Area, no, ok } from '../../area.ts';
import { findLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import { seedDispatchInstruction } from '../book-kitchen/payment-details.ts';
import { addOrder, findOrder, ordersOfSite } from '../misc-orders/order-store.ts';
import { DRAWER, PANEL, seedMiscOrder, SHUTTER, SKIRTING } from '../misc-orders/seed.ts';
import { seedNotification, seedSite } from './sites/seed.ts';

/** The members that an edit can empty. For any other member, an empty text keeps the stored value. */
const CLEARED = ['DROP_REASON', 'REFER_BACK_REASON'];

function seedSiteWithOrders(store: Store): void {
  const site = seedSite(store, { CURRENT_STAGE: 'INSTALLATION' }, [
    'INITIATE_INSTALLATION',
    'MISC_ORDER_SUBMITTED',
  ]);
  seedNotification(store, site, 'SUPERVISOR');
  seedDispatchInstruction(store, site);
  // The administrator build offers other mistake heads than the field app.
  const wrong = { MISTAKE_HEAD: 'Manufacturing (Plant)', ISSUES: 'Wrong' };
  const damaged = { ...PANEL, ISSUES: 'Damage' };
  const forgotten = { ...SKIRTING, MISTAKE_HEAD: 'Designer', ISSUES: 'Short' };
  seedMiscOrder(store, site, 'DROPPED', { daysAgo: 8, PRODUCT_DETAILS: [forgotten] });
  seedMiscOrder(store, site, 'ILF_REFFERED_BACK', {
    daysAgo: 4,
    PRODUCT_DETAILS: [{ ...SHUTTER, ...wrong }],
  });
  seedMiscOrder(store, site, 'ILF_CREATED', {
    daysAgo: 1,
    PRODUCT_DETAILS: [{ ...DRAWER, ...wrong }, damaged],
  });
}

export const adminMiscOrders: Area = {
  operations: {
    'POST /api/main/CREATE_MISC_ORDER': ({ store, body }) => {
      const record = { ...(body as MiscOrderRecord), MISC_SERVICE: '', SERVICE_CHARGEABLE_YN: '' };
      if (!findLead(store, String(record.SITE_ID))) return no('No such site exist');
      return ok(addOrder(store, record).MISC_ORDER_ID);
    },

    'POST /api/main/GET_MISC_ORDER': ({ store, body }) => {
      const { SITE_ID, MISC_ORDER_ID } = body as Record<'SITE_ID' | 'MISC_ORDER_ID', number>;
      const { CUST_ID, OWNER, CURRENT_STAGE, SITE_TYPE, CUSTOMER_NAME } =
        findLead(store, String(SITE_ID)) ?? {};
      return ok(
        ordersOfSite(store, SITE_ID)
          .filter((order) => !MISC_ORDER_ID || order.MISC_ORDER_ID === MISC_ORDER_ID)
          .map((order) => ({ ...order, CUST_ID, OWNER, CURRENT_STAGE, SITE_TYPE, CUSTOMER_NAME })),
      );
    },

    'POST /api/main/EDIT_MISC_ORDER': ({ store, body }) => {
      for (const edit of (body as { PRODUCT_DETAILS: MiscOrderEditLine[] }).PRODUCT_DETAILS) {
        const line = findOrder(store, edit.MISC_ORDER_ID)?.PRODUCT.find(({ ID }) => ID === edit.ID);
        if (!line) return no('No such misc order exist');
        const changes = Object.entries(edit).filter(
          ([field, value]) => value !== '' || CLEARED.includes(field),
        );
        Object.assign(line, Object.fromEntries(changes));
      }
      return ok('Misc order updated successfully');
    },
  },

  seed: seedSiteWithOrders,
};
