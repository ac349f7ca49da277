import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import {
  BLANK_EDIT,
  type MiscOrderLine,
  type MiscOrderRecord,
  type MiscOrderRow,
  type PackingList,
} from '../../../src/services/records/misc-orders/misc-order.ts';
import { moment } from '../../dates.ts';
import { type Store, table } from '../../store/store.ts';
import { packingDocument } from '../leads/history.ts';

export interface StoredOrder extends MiscOrderRow {
  SITE_ID: string;
  /** "SERVICE" for an order of a site in service, and otherwise empty. */
  MISC_SERVICE: string;
  CREATED_BY: string;
  ATTEMPTED_BY: string;
  FREEZED_BY_USER_NAME: string;
  REVERTED_QUERIES: number;
  packingList: PackingList[];
}

/** The one state that lists show for an order, which is that of its last line. */
export const stateOf = ({ PRODUCT }: MiscOrderRow) => PRODUCT.at(-1)?.CURRENT_STATUS;

/** All misc orders, oldest first. */
export const storedOrders = table(() => [] as StoredOrder[]);

export const ordersOfSite = (store: Store, siteId: string | number) =>
  storedOrders(store).filter((order) => order.SITE_ID === String(siteId));

export const findOrder = (store: Store, orderId: unknown) =>
  storedOrders(store).find((order) => order.MISC_ORDER_ID === Number(orderId));

export function addOrder(store: Store, record: MiscOrderRecord, CREATED_AT = moment()): StoredOrder {
  const MISC_ORDER_ID = 9001 + storedOrders(store).length;
  const { CLIENT_ADDRESS, TYPE_OF_ADDRESS, DEALER_CODE, STORE_NAME, MISC_ORDER_CREATION_STAGE } = record;
  const ofOrder = {
    CLIENT_ADDRESS,
    TYPE_OF_ADDRESS,
    DEALER_CODE,
    STORE_NAME,
    MISC_ORDER_CREATION_STAGE,
    CREATED_AT,
  };
  const PRODUCT = record.PRODUCT_DETAILS.map((product, index): MiscOrderLine => ({
    ...BLANK_EDIT,
    ...product,
    ...ofOrder,
    ID: MISC_ORDER_ID * 100 + index,
    CURRENT_STATUS: 'ILF_CREATED',
    CURRENT_STATUS_DATE: CREATED_AT,
    MISC_SERVICE_CHARGEABLE_YN: record.SERVICE_CHARGEABLE_YN,
  }));
  const order = {
    MISC_ORDER_ID,
    PRODUCT,
    SITE_ID: String(record.SITE_ID),
    MISC_SERVICE: record.MISC_SERVICE,
    CREATED_BY: record.CREATED_BY,
    ATTEMPTED_BY: '',
    FREEZED_BY_USER_NAME: '',
    REVERTED_QUERIES: 0,
    packingList: [],
    SO_NO: '',
    ARD: '',
    DISPATCH_DATE: '',
    DELIVERY_DATE: '',
    LR_NO: '',
    TRACKING_LINK: '',
    INSTALLED_DATE: '',
  };
  storedOrders(store).push(order);
  return order;
}

/** Gives a submitted order its sales-order number and its packing list, as the ERP does. */
export function assignNumber(store: Store, lead: LeadInfo, order: StoredOrder): void {
  const SO_NUMBER = String(8100000 + order.MISC_ORDER_ID);
  const items = order.PRODUCT.map((line) => `${line.QUANTITY_REQUIREMENT} x ${line.PRODUCT_NAME}`);
  Object.assign(order, { SO_NO: SO_NUMBER, packingList: [packingDocument(store, lead, SO_NUMBER, items)] });
  for (const line of order.PRODUCT) Object.assign(line, { SO_NUMBER });
}
