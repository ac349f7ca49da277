import { Component, inject, input } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import type { DeskSiteRow } from '@services/records/desks/desk-site';
import { Desks } from '@services/records/desks/desks';
import { Leads } from '@services/records/leads/leads';
import { AssignFormComponent, type Assignment } from './assign-form.component';
import { ReasonFormComponent, type Referral } from './reason-form.component';

/**
 * Gives an order to a member of the tech-check desk, or rejects it. The design of a rejected order stays
 * locked until its designer unlocks it.
 */
@Component({
  selector: 'page-tc-assign-modal',
  imports: [AssignFormComponent, ReasonFormComponent],
  template: `
    @if (data().from === 'selectmember') {
      <app-assign-form [assignment]="assignment" [holder]="data().list.OWNER" />
    } @else {
      <app-reason-form [referral]="referral" />
    }
  `,
})
export class TcAssignModalPage {
  readonly data = input.required<{ list: DeskSiteRow; from: 'selectmember' | 'reject' }>();

  private readonly desks = inject(Desks);
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);

  protected readonly assignment: Assignment = {
    members: () => this.desks.members('TC'),
    byName: true,
    tellsFailure: true,
    send: (member) => this.leads.handOver(this.data().list, { activity: 'TC_RE-ASSIGNMENT', member }),
  };

  protected readonly referral: Referral = {
    question: 'Are you sure you want to reject order?',
    send: (reason) =>
      this.leads.handOver(this.data().list, { activity: 'HO_TECHCHECK_REQUEST_REJECTED', reason }),
    told: () => this.toasts.showToast('Lead has been rejected successfully.'),
  };
}
