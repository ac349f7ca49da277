import { inject, Injectable, signal } from '@angular/core';
import { Toasts } from '../../feedback/toasts';
import { BRAND } from '../../records/design/design-project';
import { Desks } from '../../records/desks/desks';
import type { OlDeskRow, OlEntries } from '../../records/desks/ol-order';
import type { LeadInfo } from '../../records/leads/lead';
import { Leads } from '../../records/leads/leads';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { MasterData } from '../../requests/master-data';
import { needed, record, text, type ValueOf } from '../../requests/reader';
import { refusal, type PlatformReply } from '../../requests/replies';
import type { Turn } from '../../requests/write-path';
import { hasSameContent } from '../../values/merge';
import { JustRead } from '../../writes/just-read';
import { CANT_TELL, type Write } from '../../writes/writes';
import { PlatformCalls } from '../platform-calls';
import { ifGranted } from '../platform-replies';

/** The design that an order is for. */
interface OrderedDesign {
  projectId: string;
  /** The order as the screen shows it. */
  order: OlDeskRow;
  /** Whether the project's line of business is the brand's. */
  isZorez: boolean;
}

export interface OrderTypeFacts {
  sourceOfLead?: string;
  designerDesignation?: string;
  etoOrderType?: string | null;
  isCompanyOwnedStore?: boolean;
  isComponentsDisplay?: boolean;
  isDisplay?: boolean;
  appDistribution?: string;
}

const orderType = record({ CATEGORY: text, VALUE: needed(text) });

function orderCategory(facts: OrderTypeFacts): string {
  if (facts.sourceOfLead === BRAND) return 'ZOREZ';
  if (facts.appDistribution === 'KaviNestil') return 'KAVINESTIL';
  if (facts.isCompanyOwnedStore) return 'ZORA_OWNED_STORES';
  if (facts.isComponentsDisplay) return 'COMPONENTS_DISPLAY';
  if (facts.isDisplay) return 'DISPLAY';
  if (facts.sourceOfLead === 'Retail Led Project') return 'RLP';
  if (facts.designerDesignation === 'OLD_ZAZA_DESIGNER') return 'OLD_ZAZA_LEAD';
  return facts.etoOrderType || 'ZIVAV_DESIGNER_ZAZA_LEAD';
}

/** What an order records when its quotation is sent: the number in SAP B1, or that it went to SAP S/4. */
type Requested = Pick<OlEntries, 'SAP_B1_QUOTATION_NO' | 'SEND_TO_S4_CLICKED'>;

const QUOTED_ALREADY = 'The ERP has a quotation of this order already. Yours was not sent.';

const ASKED_AGAIN =
  'SAP S/4 has been asked again since it refused this order, and may not have answered yet. Do you want to send it once more?';

const unexpectedWhile = (doing: string) =>
  `Unexpected error occurred while ${doing}, please try again later or contact Zivav IT team for help.`;

/**
 * Submits orders to the ERP and to the planning team, through the design platform. The dealer is debited for
 * each quotation, so an order gets only one. A submission gives true, or the reason of a refusal as a text:
 * compare the result with true.
 */
@Injectable({ providedIn: 'root' })
export class ErpOrders {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly masterData = inject(MasterData);
  private readonly toasts = inject(Toasts);
  private readonly desks = inject(Desks);
  private readonly leads = inject(Leads);
  private readonly justRead = new JustRead<OlDeskRow>();
  /** By site: the quotation that the ERP has accepted, but the order doesn't record yet. */
  private readonly unrecorded = new Map<string, Requested>();
  /**
   * By site: the reason of S4's refusal after which the order was sent again. While the order still shows
   * that reason, the new answer may be on its way.
   */
  private readonly overruled = new Map<string, string>();
  private readonly s4OrderTypeCodeArray = signal<ValueOf<typeof orderType>[]>([]);

  /** Loads the order types, unless they have been loaded since the app was started. */
  async getS4OrderTypeCode(): Promise<void> {
    if (this.s4OrderTypeCodeArray().length) return;
    try {
      this.s4OrderTypeCodeArray.set(await this.masterData.masterListOf(orderType, 'S4_ORDER_TYPE_CODE'));
    } catch {
      this.toasts.showToast('Failed to fetch order type codes list required for SQ generation.!!');
    }
  }

  /** Gives the code of the order type, or null if the order's category has none. No other one is tried. */
  determineOrderTypeCodeForS4(facts: OrderTypeFacts): string | null {
    const category = orderCategory(facts);
    return this.s4OrderTypeCodeArray().find((row) => row.CATEGORY === category)?.VALUE ?? null;
  }

  updateSAPB1QuotationNo(
    { projectId, order, isZorez }: OrderedDesign,
    docNum: string,
  ): Promise<true | string> {
    const { SITE_ID: siteId, CRM_LEAD_NUMBER: uCid = '' } = order;
    const send = (turn: Turn) =>
      this.http.postMethodVazeva(
        ApiEndpoints.sapB1QuotNo,
        { projectId, docNum, uCid, siteId, isZorez },
        turn,
      );
    const doing = 'recording the SAP B1 quotation number';
    return this.quote(order, { SAP_B1_QUOTATION_NO: docNum }, send, doing);
  }

  submitQuotationToS4(
    { projectId, order, isZorez }: OrderedDesign,
    dealerCode: string,
    orderType: string | null,
  ): Promise<true | string> {
    const { SITE_ID: siteId, CRM_LEAD_NUMBER: crmId = '' } = order;
    const request = {
      projectId,
      crmId,
      siteId,
      isZorez,
      dealerCode,
      orderType: orderType ?? '',
      source: 'RODER_ERO',
    };
    const send = (turn: Turn) => this.http.postMethodVazeva(ApiEndpoints.sendToS4, request, turn);
    return this.quote(order, { SEND_TO_S4_CLICKED: true }, send, 'creating SQ in S4');
  }

  /** Reads the order before its quotation is sent. A screen can do that while it looks up the design. */
  read(order: OlDeskRow): Promise<OlDeskRow> {
    return this.justRead.of(order, () => this.desks.orderNow(order));
  }

  /** Whether the ERP has a quotation of an order, or may still answer with one. A refusal by S4 ends that. */
  isQuoted(order: OlDeskRow): boolean {
    return !!(
      order.SAP_B1_QUOTATION_NO ||
      order.B1_QUOTATION_SUBMISSION_STATUS ||
      order.SEND_TO_S4_SUBMISSION_STATUS ||
      (order.SEND_TO_S4_CLICKED && !order.S4_SQ_RESPONSE_MESSAGE)
    );
  }

  /** Whether S4 has been asked again after it refused the order, and the order still shows that refusal. */
  isAskedAgain({ SITE_ID, S4_SQ_RESPONSE_MESSAGE: message }: OlDeskRow): boolean {
    return !!message && this.overruled.get(SITE_ID) === message;
  }

  /** What the ERP has accepted, but the order doesn't record yet. Each write of the order has to send it. */
  notYetRecorded(siteId: string): Requested | undefined {
    return this.unrecorded.get(siteId);
  }

  recorded(siteId: string): void {
    this.unrecorded.delete(siteId);
  }

  submitDesignDetailsToPlanningTeam(lead: LeadInfo): Promise<true | string> {
    const path = ApiEndpoints.sendToIMOS(lead.SITE_ID);
    return this.submit(lead.SITE_ID, 'sending Design details to planning team', {
      kind: 'planning',
      entries: {},
      before: () => this.leads.stillWhere(lead),
      send: (turn) => this.http.postMethodVazeva(path, {}, turn),
    });
  }

  /**
   * Sends a quotation to the ERP, unless the order has one already: in either way, from any screen, by
   * anybody. The ERP answers late, so an order that shows no quotation may still have one.
   */
  private async quote(
    order: OlDeskRow,
    requested: Requested,
    send: (turn: Turn) => Promise<PlatformReply>,
    doing: string,
  ): Promise<true | string> {
    const { SITE_ID } = order;
    const accepted = this.unrecorded.get(SITE_ID);
    if (accepted) return hasSameContent(accepted, requested) || QUOTED_ALREADY;
    let refused: string | undefined;
    const outcome = await this.submit(SITE_ID, doing, {
      kind: 'ERP quotation',
      entries: requested,
      before: async ({ ask }) => {
        const now = await this.read(order);
        if (this.unrecorded.has(SITE_ID) || this.isQuoted(now)) throw refusal(QUOTED_ALREADY);
        refused = now.S4_SQ_RESPONSE_MESSAGE;
        if (this.isAskedAgain(now)) await ask(ASKED_AGAIN);
      },
      send,
      find: async () => (this.isQuoted(await this.desks.orderNow(order)) ? { status: true } : CANT_TELL),
    });
    if (outcome === true) {
      this.unrecorded.set(SITE_ID, requested);
      if (refused) this.overruled.set(SITE_ID, refused);
    }
    return outcome;
  }

  private async submit(
    siteId: string,
    doing: string,
    write: Write<PlatformReply, unknown>,
  ): Promise<true | string> {
    let reply: PlatformReply | undefined;
    const send: typeof write.send = async (turn, basis) => ifGranted((reply = await write.send(turn, basis)));
    try {
      await this.platform.store(siteId, { ...write, send });
      return true;
    } catch (failure) {
      if (!reply) throw failure;
      return text.read(reply.message) ?? unexpectedWhile(doing);
    }
  }
}
