import { inject, Injectable } from '@angular/core';
import { answerOf, answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { holds, list, number, valueIn } from '../../requests/reader';
import { accepted, nonEmpty } from '../../requests/replies';
import { Changes } from '../../writes/changes';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import { Leads } from '../leads/leads';
import { ANY_PLACE } from '../leads/place';
import { type MiscDeskRow, miscDeskRow } from './misc-desk-row';
import {
  ANY_ORDER,
  ANY_PRODUCT,
  BLANK_EDIT,
  isOpen,
  miscOrder,
  miscOrderLine,
  type MiscOrderEditLine,
  type MiscOrderRecord,
  type MiscOrderRow,
  mistakeHead,
  type MistakeHeadEntry,
  type PackingList,
  packingList,
  SIZES,
} from './misc-order';

const DESK_LIST = {
  ...ANY_PRODUCT,
  STORE_NAME: '',
  CATEGORY: '',
  FK_DISPATCH_DATE: '',
  CURRENT_STATUS: 'ILF_CREATED,ILF_FREEZED,ILF_REVERTED,SO_NUMBER_GENERATED',
  CATEGORY_TYPE: 'ALL_RECORDS',
};

const ANY_DESK_ROW = {
  ...DESK_LIST,
  ...BLANK_EDIT,
  REFER_BACK_REASON: undefined,
  CURRENT_STATUS: '',
  CURRENT_STATUS_DATE: '',
  CREATED_BY: '',
  UPDATED_BY: '',
  CATEGORY_TYPE: '',
};

/**
 * A list with the orders of all sites follows this: `followWrites(MISC_ORDERS, …)`. The screen of a single
 * order follows its `miscOrderKey`.
 */
export const MISC_ORDERS = 'misc orders';
export const miscOrderKey = (orderId: number | string) => `misc order ${orderId}`;

const ALIKE = 'These products are in an open order of this site already. Do you want to order them again?';

export const UPDATED_MEANWHILE = 'This order has been updated meanwhile. Your entry was not saved.';

// prettier-ignore
const PRODUCT_FIELDS = [
  'MISTAKE_HEAD', 'ISSUES', 'COLOR', 'QUANTITY_REQUIREMENT', 'PRODUCT_NAME', ...SIZES,
] as const;

type Product = Record<(typeof PRODUCT_FIELDS)[number], unknown>;

const haveAll = (names: readonly string[]) => (order: MiscOrderRow, products: Product[]) =>
  order.PRODUCT.length === products.length &&
  order.PRODUCT.every((line, index) => holds(miscOrderLine, line, products[index] as Product, names));

/** Whether an order has the same products. Their remarks may differ. */
export const isOrderOf = haveAll(PRODUCT_FIELDS);

/**
 * Whether an order is the one that was sent. A colleague's order can have the same products, so the remarks
 * count too.
 */
export const isSameOrder = haveAll([...PRODUCT_FIELDS, 'ADDITIONAL_REMARKS']);

/** A text that changes with each edit of an order, since an edit leaves its time on all lines. */
export const editOf = ({ PRODUCT = [] }: Partial<Pick<MiscOrderRow, 'PRODUCT'>> = {}) =>
  PRODUCT.map((line) => `${line.ID} ${line.CURRENT_STATUS} ${line.CURRENT_STATUS_DATE ?? ''}`).join();

type Edit = Product &
  Pick<MiscOrderEditLine, 'ID' | 'CURRENT_STATUS' | 'IS_THROUGH_QUERY'> & { ADDITIONAL_REMARKS?: unknown };

const EDITED = [...PRODUCT_FIELDS, 'CURRENT_STATUS', 'ADDITIONAL_REMARKS'];

export const hasEdits = ({ PRODUCT = [], IS_THROUGH_QUERY }: Partial<MiscOrderRow> = {}, edits: Edit[]) =>
  edits.every((edit) => {
    // This answer belongs to the whole order. If it is missing, it counts as "NO".
    if (edit.IS_THROUGH_QUERY && edit.IS_THROUGH_QUERY !== (IS_THROUGH_QUERY || 'NO')) return false;
    const line = PRODUCT.find(({ ID }) => ID === edit.ID);
    return holds(
      miscOrderLine,
      line,
      edit,
      EDITED.filter((name) => valueIn(edit, name) !== undefined),
    );
  });

/** Reads and stores misc orders. Every operation rejects when it is refused, except `updateQueryStatus`. */
@Injectable({ providedIn: 'root' })
export class MiscOrders {
  private readonly http = inject(HttpHelper);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);
  private readonly changes = inject(Changes);

  /** Reads a site's orders: with `service` those that were made from the service screen, else all others. */
  ofSite(siteId: string | number, { service = false } = {}): Promise<MiscOrderRow[]> {
    return this.getMiscOrder({ SITE_ID: Number(siteId), MISC_SERVICE: service ? 'SERVICE' : '' });
  }

  async getMiscById(siteId: string, MISC_ORDER_ID: number): Promise<MiscOrderRow | undefined> {
    return (await this.getMiscOrder({ SITE_ID: Number(siteId), MISC_ORDER_ID }))[0];
  }

  async mistakeHeads(): Promise<MistakeHeadEntry[]> {
    return answerOf(list(mistakeHead))(await this.http.getMethod(ApiEndpoints.miscOrderMistake));
  }

  async packingLists({ SITE_ID, CRM_LEAD_NUMBER }: LeadInfo, MISC_ORDER_ID: number): Promise<PackingList[]> {
    const request = { SITE_APP_ID: SITE_ID, MISC_ORDER_ID, CRM_LEAD_NUMBER };
    const reply = this.http.postMethod(ApiEndpoints.miscPackingList, request);
    return list(packingList).read(accepted(await reply)?.DATA) ?? [];
  }

  /**
   * Stores a new order and gives its id. A site can have several that are alike, so after a lost answer only
   * an order that wasn't there before counts as this one.
   */
  create(lead: LeadInfo, order: MiscOrderRecord): Promise<number> {
    const ofSite = () => this.ofSite(lead.SITE_ID, { service: order.MISC_SERVICE === 'SERVICE' });
    return this.writes.write(lead.SITE_ID, {
      kind: 'misc order',
      entries: order,
      before: async ({ ask }) => {
        const [earlier] = await Promise.all([ofSite(), this.leads.stillWhere(lead, ANY_PLACE)]);
        if (earlier.some((other) => isOpen(other) && isOrderOf(other, order.PRODUCT_DETAILS)))
          await ask(ALIKE);
        return earlier.map(({ MISC_ORDER_ID }) => MISC_ORDER_ID);
      },
      send: async (turn) => {
        return answerOf(number)(await this.http.postMethod(ApiEndpoints.createMiscOrder, order, turn));
      },
      find: async (earlier) => {
        const added = (await ofSite()).filter(({ MISC_ORDER_ID }) => !earlier.includes(MISC_ORDER_ID));
        return added.find((other) => isSameOrder(other, order.PRODUCT_DETAILS))?.MISC_ORDER_ID;
      },
      lists: [MISC_ORDERS],
    });
  }

  /**
   * Stores an edit of an order, with a line for each of its products. It is turned down when somebody else
   * has edited the order since it was `seen`.
   */
  edit(siteId: string, seen: MiscOrderRow, PRODUCT_DETAILS: MiscOrderEditLine[]): Promise<number> {
    const { MISC_ORDER_ID } = seen;
    const lists = [MISC_ORDERS, miscOrderKey(MISC_ORDER_ID)];
    return this.writes.write(siteId, {
      kind: miscOrderKey(MISC_ORDER_ID),
      entries: PRODUCT_DETAILS,
      another: 'replaces',
      before: async ({ isCorrection }) => {
        if (isCorrection || editOf(seen) === editOf(await this.getMiscById(siteId, MISC_ORDER_ID))) return;
        this.changes.turnDown(UPDATED_MEANWHILE, ...lists);
      },
      send: async (turn) => {
        accepted(nonEmpty(await this.http.putMethod(ApiEndpoints.editMiscOrder, { PRODUCT_DETAILS }, turn)));
        return MISC_ORDER_ID;
      },
      find: async () => {
        const order = await this.getMiscById(siteId, MISC_ORDER_ID);
        return hasEdits(order, PRODUCT_DETAILS) ? MISC_ORDER_ID : undefined;
      },
      lists,
    });
  }

  deskRows(): Promise<MiscDeskRow[]> {
    return this.getMiscSite(DESK_LIST);
  }

  async deskRow({ SITE_ID, MISC_ORDER_ID }: MiscDeskRow): Promise<MiscDeskRow | undefined> {
    return (await this.getMiscSite({ ...ANY_DESK_ROW, SITE_ID, MISC_ORDER_ID }))[0];
  }

  /**
   * Marks the order's resubmissions as read. `attemptedBy` names the first user who opens the order from the
   * desk, and is empty for others. A failure is only logged.
   */
  updateQueryStatus(miscId: number, attemptedBy: string): void {
    this.http
      .getMethod(ApiEndpoints.miscReadUpdate({ miscId, attemptedBy }))
      .catch(() => console.warn('A misc order could not be marked read'));
  }

  private async getMiscOrder(selection: object): Promise<MiscOrderRow[]> {
    const query = { ...ANY_ORDER, ...selection };
    return answerOrNone(list(miscOrder), this.http.postMethod(ApiEndpoints.getMiscOrder, query));
  }

  private async getMiscSite(query: object): Promise<MiscDeskRow[]> {
    return answerOf(list(miscDeskRow))(await this.http.postMethod(ApiEndpoints.getMiscSite, query));
  }
}
