import { Component, inject } from '@angular/core';
import {
  MonthPlannerComponent,
  type MonthPlannerSettings,
  type NewVisit,
} from '@components/admin/planner/month/month-planner.component';
import { SiteVisitPlannerCalendar } from '@components/admin/planner/month/planner-calendars';
import { VISIT_LINES } from '@components/admin/planner/visit-lines';
import { Navigation } from '@services/navigation/navigation';

@Component({
  selector: 'page-sitevisitplanner',
  imports: [MonthPlannerComponent],
  template: '<app-month-planner [settings]="settings" (add)="createNewSiteVisit($event)" />',
})
export class SitevisitplannerPage {
  private readonly navigation = inject(Navigation);

  protected readonly settings: MonthPlannerSettings = {
    title: 'Site Visit',
    kind: 'SITE_VISIT',
    calendar: new SiteVisitPlannerCalendar(),
    lines: [VISIT_LINES.day, VISIT_LINES.time, VISIT_LINES.address],
  };

  protected createNewSiteVisit(visit: NewVisit): void {
    void this.navigation.push('CreatesitevisitPage', visit);
  }
}
