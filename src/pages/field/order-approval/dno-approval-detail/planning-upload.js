import { inject, linkedSignal } from '@angular/core';
import { ErpOrders } from '@services/design-platform/quotations/erp-orders';
import { submitter } from '@services/feedback/submitter';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { Leads } from '@services/records/leads/leads';
import { describeFailure, describeUpdateFailure } from '@services/requests/replies';
/** Sends a lead's design to the planning team, and notes that on the lead. Create it in the screen's class. */
export class PlanningUpload {
    detail;
    erp = inject(ErpOrders);
    leads = inject(Leads);
    toasts = inject(Toasts);
    submit = submitter();
    /** As stored, until a try has failed. */
    sentToPlanningTeam = linkedSignal(() => this.detail.lead()?.SENT_TO_PLANNING_TEAM);
    constructor(detail) {
        this.detail = detail;
    }
    async sendForPlanning(lead) {
        await this.submit({
            loaderText: 'Please wait...',
            send: async (once) => {
                await once('upload', () => this.upload(lead));
                const left = () => ({ SENT_TO_PLANNING_TEAM: 1 });
                return this.leads.updateDetails(lead, 'UPDATE_SENT_TO_PLANNING_TEAM', () => ({}), left);
            },
            failed: (failure) => this.failed(failure),
            toast: 'Design details sent to planning team Successfully.',
        });
    }
    async upload(lead) {
        const outcome = await this.erp.submitDesignDetailsToPlanningTeam(lead).catch((failure) => {
            if (failure instanceof AlreadyTold)
                throw failure;
            return `unexpected error occurred while sending Design deatils to planning team due to ${describeFailure(failure)}`;
        });
        if (outcome === true)
            return;
        this.toasts.showToast(outcome);
        throw new AlreadyTold();
    }
    failed(failure) {
        this.sentToPlanningTeam.set(false);
        if (failure instanceof AlreadyTold)
            return;
        const refused = 'Failed to send design details sent to planning team.Please try again later.';
        this.toasts.showToast(describeUpdateFailure(failure, refused, 'sending design details sent to planning team'));
    }
}
