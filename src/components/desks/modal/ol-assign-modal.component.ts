import { Component, inject, input } from '@angular/core';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { Desks } from '@services/records/desks/desks';
import type { OlDeskRow } from '@services/records/desks/ol-order';
import { rejection } from '@services/records/desks/ol-updates';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { DeskDialogs } from '../detail/desk-steps';
import { AssignFormComponent, type Assignment } from './assign-form.component';
import { ReasonFormComponent, type Referral } from './reason-form.component';

/** Gives an order to a member of the order-logging desk, or rejects it and unlocks its design. */
@Component({
  selector: 'page-ol-assign-modal',
  imports: [AssignFormComponent, ReasonFormComponent],
  template: `
    @if (data().from === 'reject') {
      <app-reason-form [referral]="referral" />
    } @else {
      <app-assign-form [assignment]="assignment" [holder]="data().list.OWNER" />
    }
  `,
})
export class OlAssignModalPage {
  readonly data = input.required<{ list: OlDeskRow; from: 'selectmember' | 'reject' }>();

  private readonly desks = inject(Desks);
  private readonly leads = inject(Leads);
  private readonly user = inject(UserService);
  private readonly dialogs = inject(DeskDialogs);
  private readonly designs = inject(FinalizedProjects);

  protected readonly assignment: Assignment = {
    members: () => this.desks.members('OL'),
    byName: true,
    tellsFailure: true,
    send: (member) => this.leads.handOver(this.data().list, { activity: 'OL_RE-ASSIGNMENT', member }),
  };

  protected readonly referral: Referral = {
    question: 'Are you sure you want to reject order?',
    send: (reason) => this.rejectOrder(this.data().list, reason),
    told: () => this.dialogs.sucessAlert('Order Rejected Successfully'),
  };

  private rejectOrder(order: OlDeskRow, reason: string): Promise<unknown> {
    return this.designs.giveBack(
      order,
      () =>
        this.leads.step(order, (lead) => rejection(lead, this.user.USERNAME(), reason), { channel: 'put' }),
      'Unexpected errror occured while unlocking design.Please try agian later.!!',
    );
  }
}
