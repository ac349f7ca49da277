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
  /** As the person sees it. */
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

/** The way of a design's quotation into the ERP, as the order records it. */
type Requested = Pick<OlEntries, 'SAP_B1_QUOTATION_NO' | 'SEND_TO_S4_CLICKED'>;

const QUOTED_ALREADY = 'The ERP has a quotation of this order already. Yours was not sent.';

const ASKED_AGAIN =
  'SAP S/4 has been asked again since it refused this order, and may not have answered yet. Do you want to send it once more?';

const unexpectedWhile = (doing: string) =>
  `Unexpected error occurred while ${doing}, please try again later or contact Zivav IT team for help.`;

/**
 * Orders on their way into the ERP and to the planning team; the design platform relays them. The dealer is debited for
 * each quotation, so an order gets one only.
 * A submission resolves with true, or with the text that says why it was refused: compare it with true.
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
  /** What the ERP has accepted and the order doesn't record yet, by site. It must not be sent again. */
  private readonly unrecorded = new Map<string, Requested>();
  /** What S4 had refused an order with when it was asked again, by site. While that stands, the answer may be to come. */
  private readonly overruled = new Map<string, string>();
  private readonly s4OrderTypeCodeArray = signal<ValueOf<typeof orderType>[]>([]);

  /** Loads the order types, which then serve for as long as the app runs. */
  async getS4OrderTypeCode(): Promise<void> {
    if (this.s4OrderTypeCodeArray().length) return;
    try {
      this.s4OrderTypeCodeArray.set(await this.masterData.masterListOf(orderType, 'S4_ORDER_TYPE_CODE'));
    } catch {
      this.toasts.showToast('Failed to fetch order type codes list required for SQ generation.!!');
    }
  }

  /** Null when the order's category has no code; no other category is tried. */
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

  /** The order on which a quotation rests. It can be read while the design is looked up. */
  read(order: OlDeskRow): Promise<OlDeskRow> {
    return this.justRead.of(order, () => this.desks.orderNow(order));
  }

  /** Whether the ERP has been asked for a quotation of an order, or has answered with one. A refusal of S4 ends the request. */
  isQuoted(order: OlDeskRow): boolean {
    return !!(
      order.SAP_B1_QUOTATION_NO ||
      order.B1_QUOTATION_SUBMISSION_STATUS ||
      order.SEND_TO_S4_SUBMISSION_STATUS ||
      (order.SEND_TO_S4_CLICKED && !order.S4_SQ_RESPONSE_MESSAGE)
    );
  }

  /** S4 has been asked again since it refused the order, and the refusal still stands. */
  isAskedAgain({ SITE_ID, S4_SQ_RESPONSE_MESSAGE: message }: OlDeskRow): boolean {
    return !!message && this.overruled.get(SITE_ID) === message;
  }

  /** Each write of the order carries this until one is stored. */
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
      record: {},
      before: () => this.leads.stillWhere(lead),
      send: (turn) => this.http.postMethodVazeva(path, {}, turn),
    });
  }

  /**
   * The dealer is debited for each quotation that reaches the ERP, so there may be one only: in either way, from
   * whichever screen, and by whomever. The ERP takes its time, so an order that shows none may have one all the same.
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
      record: requested,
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
