import { inject, linkedSignal } from '@angular/core';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import { ErpOrders } from '@services/design-platform/quotations/erp-orders';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { describeFailure, describeUpdateFailure } from '@services/requests/replies';
import { submitter } from '@services/writes/submitter';

/** Sends a lead's design to the planning team, and notes that on the lead. Create it in the screen's class. */
export class PlanningUpload {
  private readonly erp = inject(ErpOrders);
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();

  /** Whether the planning team has the design: as the lead says, or false after a failed try. */
  readonly sentToPlanningTeam = linkedSignal(() => this.detail.lead()?.SENT_TO_PLANNING_TEAM);

  constructor(private readonly detail: LeadDetail) {}

  async sendForPlanning(lead: LeadInfo): Promise<void> {
    await this.submit({
      loaderText: 'Please wait...',
      send: async (once) => {
        await once('upload', () => this.upload(lead));
        const outcome = () => ({ SENT_TO_PLANNING_TEAM: 1 });
        return this.leads.updateDetails(lead, 'UPDATE_SENT_TO_PLANNING_TEAM', () => ({}), outcome);
      },
      failed: (failure) => this.failed(failure),
      toast: 'Design details sent to planning team Successfully.',
    });
  }

  private async upload(lead: LeadInfo): Promise<void> {
    const outcome = await this.erp.submitDesignDetailsToPlanningTeam(lead).catch((failure: unknown) => {
      if (failure instanceof AlreadyTold) throw failure;
      return `unexpected error occurred while sending Design deatils to planning team due to ${describeFailure(failure)}`;
    });
    if (outcome === true) return;
    this.toasts.showToast(outcome);
    throw new AlreadyTold();
  }

  private failed(failure: unknown): void {
    this.sentToPlanningTeam.set(false);
    if (failure instanceof AlreadyTold) return;
    const refused = 'Failed to send design details sent to planning team.Please try again later.';
    this.toasts.showToast(
      describeUpdateFailure(failure, refused, 'sending design details sent to planning team'),
    );
  }
}
