import { addDays, differenceInCalendarDays, format, parseISO } from 'date-fns';
import type { CommentRecord } from '../../../src/services/records/documents/comment.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import {
  type MiscOrderEditLine,
  type MiscOrderRecord,
  NO_FOLLOW_UP,
} from '../../../src/services/records/misc-orders/misc-order.ts';
import { type Area, type Handler, no, ok } from '../../area.ts';
import { moment } from '../../dates.ts';
import { findLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import { nameOf } from '../../store/users.ts';
import {
  addOrder,
  assignNumber,
  findOrder,
  ordersOfSite,
  stateOf,
  type StoredOrder,
  storedOrders,
} from './order-store.ts';
import { MISTAKE_HEADS, seedMiscOrders } from './seed.ts';

/** Members that most edits send empty. An empty text keeps their stored value. */
const LASTING = [
  ...Object.keys(NO_FOLLOW_UP),
  'SO_NUMBER',
  'PO_NUMBER',
  'JO_NUMBER',
  'RE_ORDER_NUMBER',
  'STORE_NAME',
  'FK_DISPATCH_DATE',
  'MISC_ORDER_CREATION_STAGE',
];

const editOrder: Handler = ({ store, user, body }) => {
  const edits = (body as { PRODUCT_DETAILS: MiscOrderEditLine[] }).PRODUCT_DETAILS;
  const order = findOrder(store, edits[0]?.MISC_ORDER_ID);
  const lead = order && findLead(store, order.SITE_ID);
  if (!lead) return no('No such misc order exist');

  const before = stateOf(order);
  for (const edit of edits) {
    const changes = Object.entries(edit).filter(([field, value]) => value !== '' || !LASTING.includes(field));
    Object.assign(order.PRODUCT.find(({ ID }) => ID === edit.ID) ?? {}, Object.fromEntries(changes));
    order.IS_THROUGH_QUERY = edit.IS_THROUGH_QUERY ?? order.IS_THROUGH_QUERY;
  }
  const reached = stateOf(order) !== before && stateOf(order);
  if (reached === 'ILF_FREEZED') order.FREEZED_BY_USER_NAME = nameOf(user);
  if (reached === 'SO_NUMBER_GENERATED') assignNumber(store, lead, order);
  if (reached === 'ILF_REVERTED') order.REVERTED_QUERIES++;
  return ok('Misc order updated successfully');
};

function deskRow(store: Store, { PRODUCT: [line], ...order }: StoredOrder, lead: LeadInfo) {
  const person = (role: string, id = '') => {
    const user = store.users.find(({ USERNAME }) => USERNAME === id);
    return {
      [`${role}_ID`]: id,
      [`${role}_NAME`]: user && nameOf(user),
      [`${role}_MOBILE`]: `989005${id.slice(1)}`,
    };
  };
  const start = addDays(parseISO(lead.BOOK_KITCHEN_DATE || moment()), 14);
  return {
    ...lead,
    ...line,
    ...order,
    ...person('SUPERVISOR', order.CREATED_BY),
    ...person('DESIGNER', lead.LAST_UPDATED_BY_DESIGNER),
    CREATED_BY: lead.CREATED_BY,
    KITCHEN_INSTN_START_DATE: format(start, 'yyyy-MM-dd 10:00:00'),
    DAYS_GONE: differenceInCalendarDays(new Date(), parseISO(line?.CREATED_AT ?? moment())),
    // The service doesn't tell the desk the phase.
    INSTALLATION_PHASE: undefined,
  };
}

export const miscOrders: Area = {
  masterLists: { MISC_ORDER_MISTAKE: () => ok(MISTAKE_HEADS) },

  operations: {
    'POST /api/main/add_miscorderdetails': ({ store, body }) => {
      const record = body as MiscOrderRecord;
      if (!findLead(store, String(record.SITE_ID))) return no('No such site exist');
      return ok(addOrder(store, record).MISC_ORDER_ID);
    },

    'POST /api/main/addComment': ({ store, body }) => {
      store.comments.push(body as CommentRecord);
      return ok('Comment added successfully');
    },

    'POST /api/main/getMiscOrder': ({ store, body }) => {
      const { SITE_ID = '', MISC_ORDER_ID, MISC_SERVICE } = body as Partial<StoredOrder>;
      return ok(
        ordersOfSite(store, SITE_ID)
          .filter((order) => !Number(MISC_ORDER_ID) || order.MISC_ORDER_ID === Number(MISC_ORDER_ID))
          .filter((order) => MISC_SERVICE === undefined || order.MISC_SERVICE === MISC_SERVICE),
      );
    },

    'PUT /api/main/edit_miscorderdetails': editOrder,

    'POST /api/main/getMiscSite': ({ store, body }) => {
      const { MISC_ORDER_ID, CURRENT_STATUS } = body as { MISC_ORDER_ID: number; CURRENT_STATUS: string };
      return ok(
        storedOrders(store)
          .filter((order) => !MISC_ORDER_ID || order.MISC_ORDER_ID === MISC_ORDER_ID)
          .filter((order) => !CURRENT_STATUS || CURRENT_STATUS.split(',').includes(stateOf(order) ?? ''))
          .flatMap((order) => {
            const lead = findLead(store, order.SITE_ID);
            return lead ? deskRow(store, order, lead) : [];
          }),
      );
    },

    'GET /api/main/read_reverted_misc': ({ store, query }) => {
      const order = findOrder(store, query.miscId);
      if (!order) return no('No such misc order exist');
      order.REVERTED_QUERIES = 0;
      order.ATTEMPTED_BY = query.attemptedBy || order.ATTEMPTED_BY;
      return ok();
    },

    'POST /api/main/misc_packing_list': ({ store, body }) =>
      ok('', { DATA: findOrder(store, (body as StoredOrder).MISC_ORDER_ID)?.packingList ?? [] }),

    'POST /api/main/groupBy_misc_packing_list': ({ store, body }) => {
      const packed = ordersOfSite(store, (body as { SITE_APP_ID: string }).SITE_APP_ID).filter(
        ({ SO_NO }) => SO_NO,
      );
      return ok('', {
        DATA: packed.map(({ MISC_ORDER_ID, packingList }) => ({ miscId: MISC_ORDER_ID, packingList })),
      });
    },
  },

  seed: seedMiscOrders,
};
