import { Component, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { VISIT_LOOK } from '@services/admin/site-visit/visit-steps';
import { detailReopener } from '@services/admin/sites/detail-of-stage';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { plainStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';

/** Asks for the day of the site visit, and moves the site on to that stage. */
@Component({
  selector: 'page-schedule-site-visit',
  imports: [DateStepComponent],
  template: `
    <app-date-step
      heading="Schedule Site Visit"
      question="When do you want to schedule the site visit ?"
      missingText="Site visit date not selected !"
      pastTitle="You can not have past date as site visit date !"
      [subheading]="param1().CUSTOMER_NAME"
      [back]="back"
      (picked)="scheduleSiteVisit($event)"
    />
  `,
})
export class ScheduleSiteVisitPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly sites = inject(Sites);
  private readonly user = inject(AdminUser);
  private readonly submit = olderSubmitter();
  private readonly openAnew = screenReplacer();

  private readonly reopen = detailReopener(this.param1);

  protected readonly back = () => this.reopen('LeadcapturedetailPage');

  protected scheduleSiteVisit(SCHEDULED_DATE: string): void {
    const sets = { SCHEDULED_DATE, CURRENT_STAGE: 'SITE_VISIT', OWNER: this.user.USERID() };
    const look = { ...VISIT_LOOK, loader: 'Updating Lead...' };
    void this.submit({
      send: () => this.sites.update(this.param1(), plainStep('SITE_VISIT_DATE_UPDATE', sets), look),
      done: () => this.openAnew('SiteVisitSitesPage'),
    });
  }
}
