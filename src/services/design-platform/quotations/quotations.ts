import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { StoredLinks } from '../../files/stored-links';
import type { DesignProject, ProjectMediaItem } from '../../records/design/design-project';
import {
  type QuotationPdfRequest,
  type QuotationReply,
  quotationReply,
  type QuotationRequestInfo,
} from '../../records/design/quotation';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { needed, record, text } from '../../requests/reader';
import { describeFailure } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { convertDateStamp } from '../../values/dates';
import { CustomerApproval } from './customer-approval';
import { PlatformCalls } from '../platform-calls';
import { platformMessage } from '../platform-replies';

function pdfRequest(
  info: QuotationRequestInfo,
  renders: readonly ProjectMediaItem[],
  siteId: string,
): QuotationPdfRequest {
  return {
    clientInfo: {
      address: info.customer_location,
      crmNumber: info.crm_no,
      mobileNumber: info.customer_mobile,
      name: info.customer_name,
      customerId: siteId,
    },
    dealerInfo: {
      address: info.dealer_address,
      contact: info.dealer_contact,
      gstNumber: info.dealer_gst_no,
      name: info.dealer_store_name,
    },
    designerName: info.designedBy,
    discounts: {
      applianceDiscount: info.appliancesDiscount,
      installationDiscount: info.installationDiscount,
      materialDiscount: info.materialDiscount,
    },
    initialAmount: info.bookingAmount,
    multiplier: info.multiplier == null || info.multiplier === '' ? 1 : Number(info.multiplier),
    projectType: info.zivav_site_type,
    renders: renders.map(({ selectedTag, url }) => ({ name: selectedTag, url })),
    showGST: info.showGST,
    space: info.space,
    theme: info.theme,
    type: info.type,
    orderBookingTime: convertDateStamp(info.book_kitchen_date),
  };
}

/** A customer's quotation, which the platform makes from a design and a few commercial choices. */
@Injectable({ providedIn: 'root' })
export class Quotations {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly approval = inject(CustomerApproval);
  private readonly user = inject(UserService);
  private readonly links = inject(StoredLinks);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  /** Opens the PDF, and offers a designer to share it with the customer. Never rejects. */
  async generateQuotationPDF(
    info: QuotationRequestInfo,
    renders: readonly ProjectMediaItem[],
    project: DesignProject,
    isFullHomeDesign: boolean,
    siteId: string,
  ): Promise<void> {
    let pdf: { url: string } | null;
    try {
      const request = this.getZivavQuotationPdf(
        project.id,
        pdfRequest(info, renders, siteId),
        isFullHomeDesign,
      );
      pdf = await this.loader.during(request, 'Please wait generating Quotation');
    } catch (failure) {
      return this.toasts.showToast(
        `Unexpected error occured. ${platformMessage(failure) || describeFailure(failure)}`,
      );
    }
    if (!pdf) return this.toasts.showToast('No quotation document was made. Please try again later.');

    if (await this.links.openFile(pdf.url)) this.toasts.showToast('Quotation downloaded successfully!!');
    if (!this.user.DESIGNATION().includes('DESIGNER')) return;
    await this.approval.sendToCustomerAlert({
      SITE_ID: info.site_id,
      PROJECT_ID: project.id,
      QUOTATION_URL: pdf.url,
      CUSTOMER_MOBILE: info.customer_mobile,
      CUSTOMER_NAME: info.customer_name,
      CREATED_BY: this.user.USERNAME(),
      IS_FINALIZED: project.isFinalized,
    });
  }

  async getZivavQuotationPdf(
    projectId: string,
    request: QuotationPdfRequest,
    fullHome: boolean,
  ): Promise<{ url: string } | null> {
    const path = ApiEndpoints.getZivavQuotation(projectId, { pdf: true, fullHome });
    const ask = () => this.http.postMethodVazeva(path, request);
    return (await this.platform.read(ask, record({ url: needed(text) }))) ?? null;
  }

  /** The figures alone. */
  async getZivavQuotation(projectId: string, request: object): Promise<QuotationReply | null> {
    const path = ApiEndpoints.getZivavQuotation(projectId);
    const ask = () => this.http.postMethodVazeva(path, request);
    return (await this.platform.read(ask, quotationReply)) ?? null;
  }
}
