import { DestroyRef, inject, Injectable } from '@angular/core';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list, number } from '../../requests/reader';
import { accepted, type ApiResponse } from '../../requests/replies';
import type { LeadInfo } from '../leads/lead';
import { type MiscDeskRow, miscDeskRow } from './misc-desk-row';
import {
  BLANK_EDIT,
  miscOrder,
  type MiscOrderEditLine,
  type MiscOrderRecord,
  type MiscOrderRow,
  mistakeHead,
  type MistakeHeadEntry,
  NO_FOLLOW_UP,
  type PackingList,
  packingList,
  SIZES,
} from './misc-order';

/** The service wants every key of a query, although only a few select. */
const ANY_PRODUCT = {
  ...{ ID: 0, SITE_ID: 0, MISC_ORDER_ID: 0 },
  ...{ MISTAKE_HEAD: '', ISSUES: '', COLOR: '', QUANTITY_REQUIREMENT: 0, PRODUCT_NAME: '' },
  ...Object.fromEntries(SIZES.map((size) => [size, '0.0'])),
  ADDITIONAL_REMARKS: '',
  ...NO_FOLLOW_UP,
  MISC_ORDER_CREATION_STAGE: '',
};

const ANY_ORDER = {
  ...ANY_PRODUCT,
  ...{
    CLIENT_ADDRESS: '',
    CREATED_BY: '',
    DEALER_CODE: '',
    DEALER_NAME: '',
    TYPE_OF_ADDRESS: '',
    UPDATED_BY: '',
  },
};

const DESK_LIST = {
  ...ANY_PRODUCT,
  ...{ STORE_NAME: '', CATEGORY: '', FK_DISPATCH_DATE: '' },
  CURRENT_STATUS: 'ILF_CREATED,ILF_FREEZED,ILF_REVERTED,SO_NUMBER_GENERATED',
  CATEGORY_TYPE: 'ALL_RECORDS',
};

const ANY_DESK_ROW = {
  ...DESK_LIST,
  ...BLANK_EDIT,
  REFER_BACK_REASON: undefined,
  ...{ CURRENT_STATUS: '', CURRENT_STATUS_DATE: '', CREATED_BY: '', UPDATED_BY: '', CATEGORY_TYPE: '' },
};

type Listener = (orderId: number) => unknown;

/** Every operation rejects when it is refused. */
@Injectable({ providedIn: 'root' })
export class MiscOrders {
  private readonly http = inject(HttpHelper);
  private readonly listeners = new Set<Listener>();

  /** Either the orders that were raised from the service screen, or all others. */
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
    const reply = this.http.postMethod<unknown, { DATA?: unknown }>(ApiEndpoints.miscPackingList, request);
    return list(packingList).read(accepted(await reply)?.DATA) ?? [];
  }

  /** Gives the new order's id. */
  async create(order: MiscOrderRecord): Promise<number> {
    const orderId = answerOf(number)(await this.http.postMethod(ApiEndpoints.createMiscOrder, order));
    this.tell(orderId);
    return orderId;
  }

  /** Takes a line for every product of one order. */
  async edit(PRODUCT_DETAILS: MiscOrderEditLine[]): Promise<ApiResponse> {
    const reply = accepted(await this.http.putMethod(ApiEndpoints.editMiscOrder, { PRODUCT_DETAILS }));
    if (PRODUCT_DETAILS[0]) this.tell(PRODUCT_DETAILS[0].MISC_ORDER_ID);
    return reply;
  }

  deskRows(): Promise<MiscDeskRow[]> {
    return this.getMiscSite(DESK_LIST);
  }

  async deskRow({ SITE_ID, MISC_ORDER_ID }: MiscDeskRow): Promise<MiscDeskRow | undefined> {
    return (await this.getMiscSite({ ...ANY_DESK_ROW, SITE_ID, MISC_ORDER_ID }))[0];
  }

  /** Marks the order's resubmissions as read. A user who is named has attempted it. Fails silently. */
  updateQueryStatus(miscId: number, attemptedBy: string): void {
    this.http
      .getMethod(ApiEndpoints.miscReadUpdate({ miscId, attemptedBy }))
      .catch(() => console.warn('A misc order could not be marked read'));
  }

  /** Returns the function that ends the subscription. */
  subscribe(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private tell(orderId: number): void {
    for (const listener of this.listeners) listener(Number(orderId));
  }

  private async getMiscOrder(selection: object): Promise<MiscOrderRow[]> {
    const query = { ...ANY_ORDER, ...selection };
    return answerOf(list(miscOrder))(await this.http.postMethod(ApiEndpoints.getMiscOrder, query));
  }

  private async getMiscSite(query: object): Promise<MiscDeskRow[]> {
    return answerOf(list(miscDeskRow))(await this.http.postMethod(ApiEndpoints.getMiscSite, query));
  }
}

/** Hears of each new or edited order, also when its reply comes after its screen was left. */
export function onMiscOrderStored(listener: Listener): void {
  inject(DestroyRef).onDestroy(inject(MiscOrders).subscribe(listener));
}
