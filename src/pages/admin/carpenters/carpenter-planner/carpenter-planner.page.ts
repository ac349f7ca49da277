import { Component, inject } from '@angular/core';
import {
  MonthPlannerComponent,
  type MonthPlannerSettings,
  type NewVisit,
} from '@components/admin/planner/month/month-planner.component';
import { CarpenterPlannerCalendar } from '@components/admin/planner/month/planner-calendars';
import { VISIT_LINES } from '@components/admin/planner/visit-lines';
import { Navigation } from '@services/navigation/navigation';

@Component({
  selector: 'page-carpentervisitplanner',
  imports: [MonthPlannerComponent],
  template: '<app-month-planner [settings]="settings" (add)="createNewCarpenterVisit($event)" />',
})
export class CarpentervisitplannerPage {
  private readonly navigation = inject(Navigation);

  protected readonly settings: MonthPlannerSettings = {
    title: 'My Carpenter',
    kind: 'CARPENTER_VISIT',
    calendar: new CarpenterPlannerCalendar(),
    lines: [
      VISIT_LINES.days,
      VISIT_LINES.time,
      VISIT_LINES.address,
      ['Carpenter', (visit) => visit.CARPENTER_ASSIGNED],
    ],
  };

  protected createNewCarpenterVisit(visit: NewVisit): void {
    void this.navigation.push('CreatecarpentervisitPage', { ...visit, fromPage: 'CarpenterVisitPlanner' });
  }
}
