import { inject } from '@angular/core';
import { ErpOrders } from '@services/design-platform/quotations/erp-orders';
import { NO_FINALIZED_PROJECT } from '@services/design-platform/hand-over-consent';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { BRAND } from '@services/records/design/design-project';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { failureText } from '@services/requests/replies';
import { RequestFailure } from '@services/requests/send';
import { s4Facts } from './order-rules';
/** The two ways of an order's quotation into the ERP. Both reject unless the ERP has accepted it. */
export class ErpQuotation {
    order;
    design;
    erp = inject(ErpOrders);
    toasts = inject(Toasts);
    designer = new DesignerDesignation();
    designerLookup;
    sendToDesignation = this.designer.sendToDesignation;
    constructor(order, design) {
        this.order = order;
        this.design = design;
    }
    /** Starts the lookups on which the order type depends. */
    prepare() {
        void this.erp.getS4OrderTypeCode();
        this.designerLookup = this.fetchSendToDesignation();
    }
    async toB1(quotationNo) {
        await this.accepted(this.erp.updateSAPB1QuotationNo(await this.orderedDesign(), quotationNo));
    }
    async toS4() {
        const design = await this.orderedDesign();
        const [designerDesignation] = await Promise.all([this.knownDesignation(), this.erp.getS4OrderTypeCode()]);
        const { dealerCode, ...facts } = s4Facts(this.order());
        const orderType = this.erp.determineOrderTypeCodeForS4({ ...facts, designerDesignation });
        await this.accepted(this.erp.submitQuotationToS4(design, dealerCode, orderType));
    }
    fetchSendToDesignation() {
        return this.designer.fetchSendToDesignation(this.order().LAST_UPDATED_BY_DESIGNER);
    }
    /** A guess could create the quotation under the wrong order type. */
    async knownDesignation() {
        await this.designerLookup;
        if (this.designer.hasFailed)
            await this.fetchSendToDesignation();
        if (this.designer.hasFailed)
            throw new AlreadyTold("The designer's designation could not be looked up");
        return this.sendToDesignation();
    }
    async orderedDesign() {
        const project = (await this.design.find()) ?? this.stop(NO_FINALIZED_PROJECT);
        return { projectId: project.id, order: this.order(), isZorez: project.lob === BRAND };
    }
    async accepted(submission) {
        const answer = await submission.catch((failure) => {
            // Without an answer there is no status to name, and a reason says more.
            if (!(failure instanceof RequestFailure) || !failure.status || failureText(failure))
                throw failure;
            return `unexpected error ocurred while updating Quotation No due to ${failure.statusText || failure.status}`;
        });
        if (answer !== true)
            this.stop(answer);
    }
    stop(reason) {
        this.toasts.showToast(reason);
        throw new AlreadyTold('The quotation did not reach the ERP');
    }
}
