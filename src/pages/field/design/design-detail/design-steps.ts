import { inject } from '@angular/core';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import { submitter } from '@services/feedback/submitter';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { screenMover } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { checkNumbers, type Design } from './design';
import type { DesignGates } from './design-gates';
import { designSave, kitchenBooking } from './design-requests';

/** The two steps that write the design form. */
export class DesignSteps {
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly moveOnTo = screenMover();
  private readonly submit = submitter();

  constructor(
    private readonly detail: LeadDetail,
    private readonly gates: DesignGates,
  ) {}

  save(lead: LeadInfo, design: Design): void {
    void this.submit({
      checks: checkNumbers(design, lead),
      send: () => this.leads.update(designSave(lead, design, this.user.USERNAME())),
      toast: 'Data Saved Successfully.',
      done: () => this.detail.getLeadByID(),
    });
  }

  bookKitchen(lead: LeadInfo, design: Design): void {
    const isSmall = isProjectTypeSmall(lead);
    const question = [
      { strong: `Project Name : ${this.gates.finalizedProjInfo()?.name ?? ''} is finalized.` },
      "You won't be able to change it later!",
      'Do you still want to move this lead to book kitchen stage?',
    ];
    void this.submit({
      checks: [
        [compareDates(design.followUpDate), 'Followup date cannot be past date.'],
        ...checkNumbers(design, lead),
      ],
      confirm: isSmall ? undefined : question,
      send: async () => {
        if (isSmall) await this.requireFinalizedDesign();
        return this.leads.update(kitchenBooking(lead, design, this.user.USERNAME()));
      },
      success: 'The lead has been moved to book kitchen stage.',
      done: () => this.moveOnTo('KitchenBookingListPage'),
    });
  }

  private async requireFinalizedDesign(): Promise<void> {
    if (!(await this.gates.lacksFinalizedDesign())) return;
    this.toasts.showToast('Please finalize the design under Documents section to do BOOK KITCHEN.!!');
    throw new AlreadyTold();
  }
}
