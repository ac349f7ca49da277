import { inject } from '@angular/core';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import type { Draft } from '@components/leads/draft';
import { screenMover } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { submitter } from '@services/writes/submitter';
import { checkNumbers, type Design } from './design';
import type { DesignGates } from './design-gates';
import { designSave, kitchenBooking } from './design-requests';

/** The two steps that send the design form: saving it, and booking the kitchen. */
export class DesignSteps {
  private readonly user = inject(UserService);
  private readonly moveOnTo = screenMover();
  private readonly submit = submitter();

  constructor(
    private readonly detail: LeadDetail,
    private readonly design: Draft<Design>,
    private readonly gates: DesignGates,
  ) {}

  save(lead: LeadInfo): void {
    void this.submit({
      checks: checkNumbers(this.design.entries(), lead),
      letsTypeOn: true,
      send: () =>
        this.detail.step((current, typed) => designSave(current, typed(this.design), this.user.USERNAME())),
      toast: 'Data Saved Successfully.',
    });
  }

  bookKitchen(lead: LeadInfo): void {
    const design = this.design.entries();
    const named = this.gates.finalizedProjInfo();
    const question = [
      { strong: `Project Name : ${named?.name ?? ''} is finalized.` },
      "You won't be able to change it later!",
      'Do you still want to move this lead to book kitchen stage?',
    ];
    void this.submit({
      checks: [
        [compareDates(design.followUpDate), 'Followup date cannot be past date.'],
        ...checkNumbers(design, lead),
      ],
      confirm: isProjectTypeSmall(lead) ? undefined : question,
      takesAlong: [this.design],
      send: async () => {
        await this.gates.requireDesign(lead, named);
        return this.detail.step(
          (current, typed) => kitchenBooking(current, typed(this.design), this.user.USERNAME()),
          { barredBy: this.gates.barredBy },
        );
      },
      success: 'The lead has been moved to book kitchen stage.',
      done: () => this.moveOnTo('KitchenBookingListPage'),
    });
  }
}
