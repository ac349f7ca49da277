import { Component, computed, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { BackRules } from '@services/admin/back-rules';
import { LOADING_VISITS, PlannedVisits, VISITS } from '@services/admin/planner/planned-visits';
import type { VisitKind, VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { onBack } from '@services/navigation/back-button';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { today, writeDate } from '@services/values/dates';
import { untilChanged } from '@services/values/until-changed';
import { IconButtonComponent } from '../../../ui/icon/icon-button.component';
import { PageHeaderComponent } from '../../../ui/page-header/page-header.component';
import { LoadFailedComponent } from '../../../ui/state/load-failed.component';
import { VisitCardComponent } from '../visit-card.component';
import type { CardLine } from '../visit-lines';
import { MonthCalendarComponent } from './month-calendar.component';
import { lastDayOfSpan, type PlannerCalendar } from './planner-calendars';

export interface MonthPlannerSettings {
  title: string;
  kind: VisitKind;
  calendar: PlannerCalendar;
  lines: readonly CardLine<VisitPlanRow>[];
}

/** What a planner passes to the form for a new visit. */
export interface NewVisit {
  passDateArray: { DATE: string }[];
  siteVisitPlan: VisitPlanRow[];
  siteId: number;
}

/** A whole screen with the user's visits of one kind: a month, and a list from the chosen day on. */
@Component({
  selector: 'app-month-planner',
  imports: [
    IconButtonComponent,
    IonContent,
    LoadFailedComponent,
    MonthCalendarComponent,
    PageHeaderComponent,
    VisitCardComponent,
  ],
  templateUrl: './month-planner.component.html',
  styleUrl: './month-planner.component.css',
})
export class MonthPlannerComponent {
  readonly settings = input.required<MonthPlannerSettings>();
  readonly add = output<NewVisit>();

  private readonly planned = inject(PlannedVisits);
  private readonly errorPanel = inject(ErrorPanel);

  protected readonly visits = new Lookup<VisitPlanRow[]>();
  protected readonly selected = untilChanged(today);
  protected readonly siteVisitPlan = computed(() => this.settings().calendar.visitsOfSpan(this.selected()));
  protected readonly span = computed(() =>
    [this.selected(), lastDayOfSpan(this.selected())].map((day) => writeDate(day, 'dd-MMM')).join(' to '),
  );

  constructor() {
    const rules = inject(BackRules);
    onBack(() => rules.askForHome('NotificationPage'));
    followWrites(VISITS, () => this.load());
    onScreenEnter(() => {
      this.selected.set(this.settings().calendar.month.dayOf(Number(today().slice(-2))));
      return this.load();
    });
  }

  protected async load(): Promise<void> {
    const { kind, calendar } = this.settings();
    const visits = await this.visits.renew(
      () => this.planned.ofUser(kind, { loader: LOADING_VISITS[kind] }),
      (failure) => this.errorPanel.show(failure),
    );
    if (visits) calendar.setSelectedDates(visits);
  }

  protected addVisit(): void {
    const siteVisitPlan = this.visits.value() ?? [];
    this.add.emit({ passDateArray: [{ DATE: this.selected() }], siteVisitPlan, siteId: 0 });
  }
}
