import { computed, inject, linkedSignal, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { CarpenterId, CarpenterRecord } from '@services/records/carpenters/carpenter';
import { hasId } from '@services/records/carpenters/carpenters';
import type { VisitPlanRequest } from '@services/records/planner/visit-plan';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { refusal } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { untilChanged } from '@services/values/until-changed';
import { CarpenterChoice } from './carpenter-choice';
import { PlanSender } from './plan-sender';
import {
  bookedRows,
  type DaySlot,
  missingIn,
  newRow,
  type Planner,
  rowsOnto,
  sameSlot,
  slotName,
  slotState,
  type VisitReasonRow,
  visitOf,
} from './slot-rules';

interface SlotPlanSettings {
  siteId: () => string;
  listedFirst: () => CarpenterId | undefined;
  /** "YYYY-MM-DD" */
  firstDay: () => string;
  reasons: () => readonly string[];
  /** A question to the user before the plan is sent. It comes even before the check for missing entries. */
  question?: string;
  tellSuccess: () => Promise<unknown>;
  tellLoadFailure?: (failure: unknown) => unknown;
}

/** Whether somebody else has booked a slot since it was ticked on this screen. */
const isLost = (row: VisitReasonRow, carpenter: CarpenterRecord, planner: Planner) =>
  row.isNew && slotState(carpenter, row, planner).mark === 'taken';

/**
 * Books slots of one carpenter for a lead. A plan is always sent whole, and the service cancels each booking
 * that it omits. So `rows` holds the existing bookings together with the changes made here, and a box is
 * ticked if its slot has a row. Create it in the screen's class.
 */
export class SlotPlan {
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly visitPlans = inject(VisitPlans);
  private readonly sender = new PlanSender();
  /** The slots of `selectedCarpender` that were ticked, unticked or edited on this screen. */
  private changed: readonly DaySlot[] = [];

  readonly choice = new CarpenterChoice();
  readonly planner = computed(() => ({ siteId: this.settings.siteId(), userId: this.user.USERNAME() }));
  readonly servicesList = computed(() => this.settings.reasons());
  readonly selectedDate = untilChanged(() => this.settings.firstDay());
  /** The day whose week all cards show. Each new value turns them to it, also one with the same day. */
  readonly weekShown = linkedSignal(() => ({ day: this.settings.firstDay() }));
  /** The carpenter whose slot was ticked or unticked last. `rows` holds his slots. */
  readonly selectedCarpender = signal<CarpenterRecord | undefined>(undefined);
  private readonly rows = signal<VisitReasonRow[]>([]);
  /** The rows without those whose day has passed while the screen was open. */
  readonly reasonInfo = computed(() => this.rows().filter(({ day }) => day >= today()));
  readonly expanded = signal<DaySlot | undefined>(undefined);
  readonly showSelectReason = signal(false);

  constructor(private readonly settings: SlotPlanSettings) {
    askBeforeLeaving(() => this.choice.isPicked && this.changed.length > 0);
    followWrites(settings.siteId, async () => {
      if (!this.choice.lookup.value()) return;
      await this.choice.renew(settings.siteId());
      this.renewRows();
    });
  }

  async getCarpenters(): Promise<void> {
    const { siteId, listedFirst, tellLoadFailure } = this.settings;
    await this.choice.load(siteId(), listedFirst(), tellLoadFailure);
    this.renewRows();
    this.getCurrentWeekDates();
  }

  searchCarpenter(text: string): void {
    this.choice.filter(text);
    if (text) this.showSelectReason.set(false);
    this.getCurrentWeekDates();
  }

  async searchcarpenterFromDB(): Promise<void> {
    if (!this.choice.searchText().trim())
      return this.toasts.showToast("Please enter the carpenter's name or phone number.");
    if (!(await this.choice.search())) return;
    this.showSelectReason.set(false);
    this.getCurrentWeekDates();
  }

  select(day: string): void {
    if (day >= today()) this.selectedDate.set(day);
  }

  rowsOf(carpenter: CarpenterRecord): VisitReasonRow[] {
    return this.isSelected(carpenter) ? this.reasonInfo() : bookedRows(carpenter, this.planner());
  }

  /** Ticks or unticks a slot. Changes at another carpenter that haven't been sent are dropped. */
  shceduledDate(carpenter: CarpenterRecord, at: DaySlot, isTicked: boolean): void {
    const before = this.rowsOf(carpenter);
    const others = before.filter((row) => !sameSlot(row, at));
    const rows = isTicked ? [...others, newRow(at, others[0], this.servicesList())] : others;
    this.changed = [...(this.isSelected(carpenter) ? this.changed : []), at];
    if (!this.isSelected(carpenter) || !before.length) this.expanded.set(rows[0]);
    this.selectedCarpender.set(carpenter);
    this.rows.set(rows);
    this.select((rows.findLast((row) => row.isNew && row.slot === at.slot) ?? at).day);
    const booked = bookedRows(carpenter, this.planner());
    const isAsBooked = rows.length === booked.length && !rows.some((row) => row.isNew);
    // A carpenter with changes stays picked, even if no slot is left: the cancelled visit has to be sent
    // before another carpenter's visit is planned.
    if (isAsBooked) this.choice.unpick();
    else this.choice.pick(carpenter);
    this.showSelectReason.set(true);
  }

  changeRow(at: DaySlot, change: Partial<VisitReasonRow>): void {
    this.changed = [...this.changed, at];
    this.rows.update((rows) => rows.map((row) => (sameSlot(row, at) ? { ...row, ...change } : row)));
  }

  async carpenterSubmit(): Promise<void> {
    if (this.sender.resume()) return;
    const { question, tellSuccess } = this.settings;
    if (question && !(await this.dialogs.ask(question))) return;
    const [carpenter, rows, planner] = [this.selectedCarpender(), this.reasonInfo(), this.planner()];
    if (!carpenter || !(rows.length || bookedRows(carpenter, planner).length))
      return this.toasts.showToast('Please select the Date');

    const unfinished = rows.find((row) => missingIn(row, carpenter));
    if (unfinished) {
      this.expanded.set(unfinished);
      this.showSelectReason.set(true);
      return this.dialogs.failureAlert(
        `Please Select ${missingIn(unfinished, carpenter)} for ${slotName(unfinished)}`,
      );
    }
    await this.sender.send(() => this.book(carpenter), tellSuccess);
  }

  private book(carpenter: CarpenterRecord) {
    const [rows, changed, planner] = [this.reasonInfo(), this.changed, this.planner()];
    const planOf = (planned: VisitReasonRow[]): VisitPlanRequest => ({
      SITE_ID: planner.siteId,
      SUPERVISOR_ID: planner.userId,
      CARPENTER_ID: carpenter.CARPENTER_ID,
      VISIT_TYPE: 'CARPENTER_VISIT',
      SUPERVISOR_VISIT_REASON: '',
      CARPENTER_VISIT_DONE: planned.map((row) => visitOf(row, carpenter)),
      CREATED_BY: planner.userId,
    });
    return this.visitPlans.bookSlots(carpenter, {
      booked: (now) => planOf(bookedRows(now, planner)),
      wanted: (now) => {
        if (rows.some((row) => isLost(row, now, planner))) throw refusal('Carpenter is already booked');
        return planOf(rowsOnto(bookedRows(now, planner), rows, changed));
      },
    });
  }

  /** Brings the selected carpenter's rows up to date with his bookings, and keeps what was changed here. */
  private renewRows(): void {
    const [seen, planner] = [this.selectedCarpender(), this.planner()];
    if (!seen) return;
    const carpenter = this.choice.latest(seen);
    const rows = rowsOnto(bookedRows(carpenter, planner), this.reasonInfo(), this.changed);
    this.selectedCarpender.set(carpenter);
    this.rows.set(rows.filter((row) => !isLost(row, carpenter, planner)));
  }

  private isSelected(carpenter: CarpenterRecord): boolean {
    return hasId(carpenter, this.selectedCarpender()?.CARPENTER_ID);
  }

  private getCurrentWeekDates(): void {
    this.weekShown.set({ day: this.selectedDate() });
  }
}
