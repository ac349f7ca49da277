import { Component, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { DETAIL_OF_STAGE, detailReopener } from '@services/admin/sites/detail-of-stage';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { plainStep, type SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { backEndDate } from '@services/values/dates';

@Component({
  selector: 'page-followupdate',
  imports: [DateStepComponent],
  template: `
    <app-date-step
      heading="Follow up date"
      question="When do you want to follow up with customer ?"
      missingText="Site reschedule date not selected !"
      pastTitle="You can not have past date as followup date !"
      [subheading]="param1().CUSTOMER_NAME"
      [day]="backEndDate(param1().FOLLOWUP_DATE_FORMATED)"
      [enterSubmits]="true"
      [back]="askForHome"
      (picked)="RescheduleFollowupDate($event)"
    />
  `,
})
export class FollowUpDatePage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name. */
  readonly param2 = input<string>();

  private readonly sites = inject(Sites);
  private readonly navigation = inject(Navigation);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();
  private readonly reopen = detailReopener(this.param1);

  protected readonly backEndDate = backEndDate;

  protected readonly askForHome = (): Promise<void> => {
    const caller = [...DETAIL_OF_STAGE.values()].find((name) => name === this.param2());
    return caller ? this.reopen(caller) : this.navigation.returnTo('LeadcapturePage');
  };

  protected RescheduleFollowupDate(FOLLOWUP_DATE: string): void {
    const step: SiteStep = { ...plainStep('FOLLOWUP_DATE_UPDATE', { FOLLOWUP_DATE }), agent: 'site' };
    void this.submit({
      send: () => this.sites.update(this.param1(), step, { loader: 'Updating Site...' }),
      done: this.closeScreen,
    });
  }
}
