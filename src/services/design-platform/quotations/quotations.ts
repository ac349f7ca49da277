import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { StoredLinks } from '../../files/stored-links';
import type { DesignProject } from '../../records/design/design-project';
import {
  type QuotationBasis,
  type QuotationPdfRequest,
  quotationPdfRequest,
  type QuotationReply,
  quotationReply,
} from '../../records/design/quotation';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { needed, record, text } from '../../requests/reader';
import { describeFailure } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { PlatformCalls } from '../platform-calls';
import { platformMessage } from '../platform-replies';
import { CustomerApproval } from './customer-approval';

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
    basis: QuotationBasis,
    project: DesignProject,
    isFullHomeDesign: boolean,
  ): Promise<void> {
    const { lead } = basis;
    let pdf: { url: string } | null;
    try {
      const request = this.getZivavQuotationPdf(project.id, quotationPdfRequest(basis), isFullHomeDesign);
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
      SITE_ID: lead.SITE_ID,
      PROJECT_ID: project.id,
      QUOTATION_URL: pdf.url,
      CUSTOMER_MOBILE: lead.CUST_ID,
      CUSTOMER_NAME: lead.CUSTOMER_NAME,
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

  /** Gives only the figures of a quotation, without a PDF. */
  async getZivavQuotation(projectId: string, request: object): Promise<QuotationReply | null> {
    const path = ApiEndpoints.getZivavQuotation(projectId);
    const ask = () => this.http.postMethodVazeva(path, request);
    return (await this.platform.read(ask, quotationReply)) ?? null;
  }
}
