import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { MANY_ROWS } from '@components/leads/lead-list/row-block';
import { WeekStripComponent } from '@components/planner/week-strip.component';
import { SearchBoxComponent } from '@components/ui/form/search-box.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { PlannedVisitRow } from '@services/records/planner/visit-plan';
import { VISIT_PLANS, VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup, type Retriable } from '@services/requests/lookup';
import { describeFailure, isRefusal, noneIfRefused } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { CalenderService } from '@services/values/calender.service';
import { backEndDate, dayText, today } from '@services/values/dates';
import { untilChanged } from '@services/values/until-changed';
import { rowSubmitter } from '@services/writes/submitter';
import { PlannerCardComponent } from './planner-card.component';
import { cardsOf } from './planner-cards';
import {
  dayOf,
  type PlannerRow,
  searchRows,
  showeditIcon,
  type SiteRow,
  visitPlanParam,
} from './planner-rows';

/** The visits of a supervisor and the carpenters, a day of the week at a time, or what a search finds. */
@Component({
  selector: 'page-my-planner-week',
  imports: [
    EmptyStateComponent,
    LoadFailedComponent,
    IonContent,
    MANY_ROWS,
    PageHeaderComponent,
    PlannerCardComponent,
    SearchBoxComponent,
    WeekStripComponent,
  ],
  templateUrl: './my-planner-week.page.html',
  styleUrl: './my-planner-week.page.css',
})
export class MyPlannerWeekPage {
  private readonly visitPlans = inject(VisitPlans);
  private readonly calender = inject(CalenderService);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly user = inject(UserService);
  private readonly userId = this.user.USERNAME;
  // Read once: a dealer switch opens a new planner.
  private readonly dealerCode = this.user.DEALER_CODE();
  private readonly submitOf = rowSubmitter();

  protected readonly visits = new Lookup<PlannedVisitRow[]>();
  /** The sites that the search finds beside the planned visits. */
  protected readonly sites = new Lookup<SiteRow[]>();
  private readonly selectedDay = untilChanged(today);
  protected readonly selectedDate = computed(() => new Date(`${this.selectedDay()}T12:00`));
  protected readonly datesArray = linkedSignal(() => this.calender.getCurrentWeek(this.selectedDate()));
  protected readonly searchText = signal('');
  protected readonly isSearching = computed(() => !!this.searchText().trim());
  protected readonly showList = computed(() =>
    cardsOf(
      this.isSearching()
        ? searchRows([...(this.sites.shown() ?? []), ...(this.visits.shown() ?? [])], this.searchText())
        : this.filterByDate(),
    ),
  );

  constructor() {
    followWrites(VISIT_PLANS, () => this.load());
    onScreenEnter(() => {
      this.datesArray.set(this.calender.getCurrentWeek(this.selectedDate()));
      this.searchText.set('');
      return this.load();
    });
  }

  protected load(): Promise<unknown> {
    return this.loader.during(Promise.all([this.getList(), this.searchApi()]));
  }

  protected select(day: Date): void {
    this.selectedDay.set(backEndDate(day));
    this.searchText.set('');
  }

  protected editLead(row: PlannerRow): void {
    if (this.refuseIfPast(row)) return;
    void this.navigation.push('VisitPlanPage', { param: visitPlanParam(row, this.selectedDate()) });
  }

  protected async deleteCarpenter(visit: PlannedVisitRow): Promise<void> {
    const submit = this.submitOf(visit.VISIT_ID);
    if (submit.resume() || this.refuseIfPast(visit) || !(await this.deleteCarpenderAlert(visit))) return;
    await submit({
      send: () => this.visitPlans.deleteVisit(visit),
      failed: (failure) => this.failureAlert(failure),
    });
  }

  private getList(): Promise<unknown> {
    const read = () => this.visitPlans.visitsOfSupervisor(this.userId());
    return this.visits.renew(read, this.unread(this.sites));
  }

  private searchApi(): Promise<unknown> {
    const read = () => this.visitPlans.sitesForVisit(this.userId(), this.dealerCode).catch(noneIfRefused);
    const rows = async () => (await read()).map((site): SiteRow => ({ ...site, VISIT_TYPE: '' }));
    return this.sites.renew(rows, this.unread(this.visits));
  }

  /**
   * Tells a failed read, and only once if both reads fail. The text names the planner, since a deletion just
   * before may well be stored.
   */
  private unread(other: Retriable) {
    return (failure: unknown) =>
      isRefusal(failure) ||
      other.state() === 'failed' ||
      this.failureAlert(failure, 'Your planner could not be loaded.');
  }

  /** The visits of the selected day. Only the search finds those that others have planned for the user. */
  private filterByDate(): PlannedVisitRow[] {
    const isOwn = ({ CREATED_BY }: PlannedVisitRow) => CREATED_BY === this.userId();
    return (this.visits.shown() ?? []).filter((visit) => isOwn(visit) && dayOf(visit) === this.selectedDay());
  }

  /** Refuses to change a past visit. A card that was drawn before midnight still has its icons. */
  private refuseIfPast(row: PlannerRow): boolean {
    if (showeditIcon(row)) return false;
    void this.dialogs.open({ message: 'This visit is planned on past date', buttons: [{ text: 'Cancel' }] });
    return true;
  }

  private deleteCarpenderAlert({ CARPENTER_ASSIGNED, VISIT_DATE_TO }: PlannedVisitRow) {
    return this.dialogs.open({
      message: `Are you sure you want to delete ${CARPENTER_ASSIGNED ?? ''} visit on ${dayText(VISIT_DATE_TO)}`,
      buttons: [{ text: 'Cancel' }, { text: 'Delete', result: true }],
    });
  }

  private failureAlert(failure: unknown, ownText?: string): void {
    void this.dialogs.failureAlert(describeFailure(failure, ownText).replaceAll('_', ' '));
  }
}
