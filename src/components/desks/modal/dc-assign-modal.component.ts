import { Component, inject, input } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import type { DeskSiteRow } from '@services/records/desks/desk-site';
import { Desks } from '@services/records/desks/desks';
import { Leads } from '@services/records/leads/leads';
import { AssignFormComponent, type Assignment } from './assign-form.component';
import { ReasonFormComponent, type Referral } from './reason-form.component';

/** Gives a site to a member of the design centre, or refers it back to its designer. */
@Component({
  selector: 'page-dc-assign-modal',
  imports: [AssignFormComponent, ReasonFormComponent],
  template: `
    @if (data().from === 'assign') {
      <app-assign-form [assignment]="assignment" [holder]="data().list.OWNER" />
    } @else {
      <app-reason-form [referral]="referral" />
    }
  `,
})
export class DcAssignModalPage {
  readonly data = input.required<{ list: DeskSiteRow; from: 'assign' | 'referBack' }>();

  private readonly desks = inject(Desks);
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);

  protected readonly assignment: Assignment = {
    members: () => this.desks.members('DC'),
    byName: false,
    tellsFailure: false,
    send: (member) => this.leads.handOver(this.data().list, { activity: 'DC_RE-ASSIGNMENT', member }),
  };

  protected readonly referral: Referral = {
    question: 'Are you sure you want to refer back?',
    send: (reason) => this.leads.handOver(this.data().list, { activity: 'DC_REFER_BACK', reason }),
    told: () => this.toasts.showToast('Lead has been referred back successfully.'),
  };
}
