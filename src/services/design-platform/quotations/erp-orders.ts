import { inject, Injectable, signal } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { BRAND } from '../../records/design/design-project';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { MasterData } from '../../requests/master-data';
import { needed, record, text, type ValueOf } from '../../requests/reader';
import { PlatformCalls } from '../platform-calls';
import { granted, type PlatformReply } from '../platform-replies';

/** The design that an order is for. */
interface OrderedDesign {
  projectId: string;
  siteId: string;
  /** The lead's `CRM_LEAD_NUMBER`. */
  crmId: string;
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

const unexpectedWhile = (doing: string) =>
  `Unexpected error occurred while ${doing}, please try again later or contact Zivav IT team for help.`;

/**
 * Orders on their way into the ERP and to the planning team; the design platform relays them.
 * A submission resolves with true, or with the text that says why it was refused: compare it with true.
 */
@Injectable({ providedIn: 'root' })
export class ErpOrders {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly masterData = inject(MasterData);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly s4OrderTypeCodeArray = signal<ValueOf<typeof orderType>[]>([]);

  /** Loads the order types, which then serve for as long as the app runs. */
  async getS4OrderTypeCode(): Promise<void> {
    if (this.s4OrderTypeCodeArray().length) return;
    try {
      this.s4OrderTypeCodeArray.set(await this.masterData.masterListOf(orderType, 'S4_ORDER_TYPE_CODE'));
    } catch {
      this.loader.dismissLoader();
      this.toasts.showToast('Failed to fetch order type codes list required for SQ generation.!!');
    }
  }

  /** Null when the order's category has no code; no other category is tried. */
  determineOrderTypeCodeForS4(facts: OrderTypeFacts): string | null {
    const category = orderCategory(facts);
    return this.s4OrderTypeCodeArray().find((row) => row.CATEGORY === category)?.VALUE ?? null;
  }

  updateSAPB1QuotationNo(
    { projectId, crmId, siteId, isZorez }: OrderedDesign,
    docNum: string,
  ): Promise<true | string> {
    const request = { projectId, docNum, uCid: crmId, siteId, isZorez };
    return this.submit(ApiEndpoints.sapB1QuotNo, request, 'recording the SAP B1 quotation number');
  }

  submitQuotationToS4(
    { projectId, crmId, siteId, isZorez }: OrderedDesign,
    dealerCode: string,
    orderType: string | null,
  ): Promise<true | string> {
    const request = {
      projectId,
      crmId,
      siteId,
      isZorez,
      dealerCode,
      orderType: orderType ?? '',
      source: 'RODER_ERO',
    };
    return this.submit(ApiEndpoints.sendToS4, request, 'creating SQ in S4');
  }

  submitDesignDetailsToPlanningTeam(siteId: string): Promise<true | string> {
    return this.submit(ApiEndpoints.sendToIMOS(siteId), {}, 'sending Design details to planning team');
  }

  private async submit(path: string, request: object, doing: string): Promise<true | string> {
    const reply = await this.platform.call(this.http.postMethodVazeva<PlatformReply>(path, request));
    return granted(reply) || reply?.message || unexpectedWhile(doing);
  }
}
