import { inject } from '@angular/core';
import { DesignerDesignation } from '@components/leads/designer-designation';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import type { Typed } from '@components/leads/draft';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { HandOverConsent, nextTeamStep } from '@services/design-platform/hand-over-consent';
import { Dialogs } from '@services/feedback/dialogs';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Notifications } from '@services/records/home/notifications';
import type { LeadInfo } from '@services/records/leads/lead';
import type { LeadUpdateRequest } from '@services/records/leads/lead-update';
import { Leads } from '@services/records/leads/leads';
import { Queries } from '@services/records/queries/queries';
import type { Once } from '@services/writes/half-done';
import type { Check, Submit } from '@services/writes/submitter';

/**
 * The two steps by which an approver passes a lead on: back to its designer, or to the tech check. Both close
 * the screen. Create it in the screen's class.
 */
export class ApprovalHandOvers {
  private readonly queries = inject(Queries);
  private readonly leads = inject(Leads);
  private readonly notifications = inject(Notifications);
  private readonly finalized = inject(FinalizedProjects);
  private readonly consent = inject(HandOverConsent);
  private readonly dialogs = inject(Dialogs);
  private readonly closeScreen = screenCloser();
  /** The typed remark, which the dialog offers again after a failed step. */
  private remark = '';
  private readonly handOn;

  readonly designer = new DesignerDesignation();

  constructor(
    private readonly detail: LeadDetail,
    private readonly submit: Submit,
  ) {
    this.handOn = nextTeamStep(submit, detail.hasMovedOn);
  }

  /** Starts the reads that the two steps need. */
  prepare(lead: LeadInfo): void {
    void this.designer.fetchSendToDesignation(lead.LAST_UPDATED_BY_DESIGNER);
    this.consent.foresee(lead);
  }

  async confirmBackToDesigner(lead: LeadInfo): Promise<void> {
    if (this.submit.resume()) return;
    const wantsTo = await this.dialogs.open({
      title: 'Send site back to designer?',
      inputs: [
        { name: 'remarks', label: 'Remarks', placeholder: 'Please enter remarks', value: this.remark },
      ],
      buttons: [
        { text: 'NO' },
        { text: 'YES', result: true, handler: (typed) => (this.remark = (typed['remarks'] ?? '').trim()) },
      ],
    });
    if (!wantsTo || this.detail.hasMovedOn()) return;
    await this.submit({
      checks: [[!!this.remark, 'Remark is mandatory while sending site back to designer!']],
      confirm: 'You are transferring control to Designer. Do you want to do that ? ',
      takesAlong: [],
      send: (once) => this.sendQuery(lead, this.remark, once),
      success: 'Site is moved back to designer',
      done: () => this.closeScreen(),
    });
  }

  confirmLogOrder(
    lead: LeadInfo,
    updateOf: (lead: LeadInfo, typed: Typed) => LeadUpdateRequest,
    entries: { checks: Check[]; takesAlong: object[] },
  ): Promise<void> {
    return this.handOn({
      ...entries,
      lead,
      consent: {
        consequence: " and the site's control will be transferred to Ho Tech Check Team",
        question: 'Do you want to send the site to Ho Tech Check Team?',
      },
      send: async () => {
        await this.detail.step(updateOf);
        void this.notify({ ...lead, CURRENT_STAGE: 'HO_TECH_CHECK' }, 'Others', 'D&O Approved the Site');
      },
      success: 'Site is moved to Ho Tech Check team.',
      done: () => this.closeScreen(),
    });
  }

  private async sendQuery(lead: LeadInfo, remark: string, once: Once): Promise<void> {
    // Sent only once, since a second try would mark the query of the first try as read.
    const reading = once('read', () => this.queries.updateQueryStatus(lead.SITE_ID));
    const query = { text: remark, to: this.designer.sendToDesignation() };
    const handOver = async () => {
      await once(`query ${remark}`, () => this.queries.addComment(lead, query, lead));
      await this.leads.handOver(lead, { activity: 'QUERIES' });
    };
    await this.finalized.giveBack(lead, handOver, undefined, reading);
    void this.notify(lead, 'Query', 'DNO has referred back to designer', remark);
  }

  private notify(lead: LeadInfo, type: 'Query' | 'Others', action: string, remark = ''): Promise<void> {
    return this.notifications.announce(lead, {
      NOTIFICATION_SENT_TO_DESIGNATION: this.designer.sendToDesignation(),
      LAST_ACTION_PERFORMED: action,
      NOTIFICATION_REMARK: remark,
      NOTIFICATION_TYPE: type,
      SITE_ID: Number(lead.SITE_ID),
    });
  }
}
