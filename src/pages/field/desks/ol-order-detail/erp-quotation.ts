import { inject } from '@angular/core';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { NO_FINALIZED_PROJECT } from '@services/design-platform/hand-over-consent';
import { ErpOrders } from '@services/design-platform/quotations/erp-orders';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { BRAND } from '@services/records/design/design-project';
import type { OlDeskRow } from '@services/records/desks/ol-order';
import { failureText } from '@services/requests/replies';
import { RequestFailure } from '@services/requests/send';
import { s4Facts } from './order-rules';

/** Sends an order's quotation to the ERP, in one of two ways. Both reject unless the ERP has accepted it. */
export class ErpQuotation {
  private readonly erp = inject(ErpOrders);
  private readonly projects = inject(FinalizedProjects);
  private readonly toasts = inject(Toasts);
  private readonly designer = new DesignerDesignation();
  private designerLookup?: Promise<void>;

  readonly sendToDesignation = this.designer.sendToDesignation;

  constructor(private readonly order: () => OlDeskRow) {}

  /** Starts the lookups on which the order type depends. */
  prepare(): void {
    void this.erp.getS4OrderTypeCode();
    this.designerLookup = this.fetchSendToDesignation();
  }

  async toB1(quotationNo: string): Promise<void> {
    await this.accepted(this.erp.updateSAPB1QuotationNo(await this.orderedDesign(), quotationNo));
  }

  async toS4(): Promise<void> {
    const design = await this.orderedDesign();
    const [designerDesignation] = await Promise.all([this.knownDesignation(), this.erp.getS4OrderTypeCode()]);
    const { dealerCode, ...facts } = s4Facts(this.order());
    const orderType = this.erp.determineOrderTypeCodeForS4({ ...facts, designerDesignation });
    await this.accepted(this.erp.submitQuotationToS4(design, dealerCode, orderType));
  }

  private fetchSendToDesignation(): Promise<void> {
    return this.designer.fetchSendToDesignation(this.order().LAST_UPDATED_BY_DESIGNER);
  }

  /** Reads the designer's designation. A guess could create the quotation under the wrong order type. */
  private async knownDesignation(): Promise<string> {
    await this.designerLookup;
    if (this.designer.hasFailed) await this.fetchSendToDesignation();
    if (this.designer.hasFailed) throw new AlreadyTold("The designer's designation could not be looked up");
    return this.sendToDesignation();
  }

  private async orderedDesign() {
    const finding = this.projects.findProject(this.order());
    const [found] = await Promise.all([finding, this.erp.read(this.order())]);
    const project = found?.id ? found : this.stop(NO_FINALIZED_PROJECT);
    return { projectId: project.id, order: this.order(), isZorez: project.lob === BRAND };
  }

  private async accepted(submission: Promise<true | string>): Promise<void> {
    const answer = await submission.catch((failure: unknown) => {
      // The status is named only if the ERP has answered without a reason, since a reason says more.
      if (!(failure instanceof RequestFailure) || !failure.status || failureText(failure)) throw failure;
      return `unexpected error ocurred while updating Quotation No due to ${failure.statusText || failure.status}`;
    });
    if (answer !== true) this.stop(answer);
  }

  private stop(reason: string): never {
    this.toasts.showToast(reason);
    throw new AlreadyTold('The quotation did not reach the ERP');
  }
}
