import { computed, inject, linkedSignal, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import type { CarpenterId, CarpenterRecord } from '@services/records/carpenters/carpenter';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { CarpenterChoice, hasId } from './carpenter-choice';
import { PlanSender } from './plan-sender';
import {
  bookedRows,
  type DaySlot,
  missingIn,
  newRow,
  sameSlot,
  slotName,
  type VisitReasonRow,
  visitOf,
} from './slot-rules';

interface SlotPlanSettings {
  siteId: () => string;
  listedFirst: () => CarpenterId | undefined;
  /** "YYYY-MM-DD" */
  firstDay: () => string;
  reasons: () => readonly string[];
  /** Asked before the rows are checked. */
  question?: string;
  tellSuccess: () => Promise<unknown>;
  tellLoadFailure?: (failure: unknown) => unknown;
}

/**
 * The booking of one carpenter's slots on a lead. A plan is sent whole, and what it omits is cancelled: so its rows
 * start as the standing bookings, and they alone say which boxes are ticked. Create it in the screen's class.
 */
export class SlotPlan {
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly sender = new PlanSender();

  readonly choice = new CarpenterChoice();
  readonly planner = computed(() => ({ siteId: this.settings.siteId(), userId: this.user.USERNAME() }));
  readonly servicesList = computed(() => this.settings.reasons());
  readonly selectedDate = linkedSignal(() => this.settings.firstDay());
  /** Each new value turns every card to the week of its day. */
  readonly weekShown = linkedSignal(() => ({ day: this.settings.firstDay() }));
  /** The carpenter whose slot was toggled last, and his rows. */
  readonly selectedCarpender = signal<CarpenterRecord | undefined>(undefined);
  readonly reasonInfo = signal<VisitReasonRow[]>([]);
  readonly expanded = signal<DaySlot | undefined>(undefined);
  readonly showSelectReason = signal(false);

  constructor(private readonly settings: SlotPlanSettings) {}

  async getCarpenters(): Promise<void> {
    const { siteId, listedFirst, tellLoadFailure } = this.settings;
    await this.choice.load(siteId(), listedFirst(), tellLoadFailure);
    this.getCurrentWeekDates();
  }

  searchCarpenter(text: string): void {
    this.choice.filter(text);
    if (text) this.showSelectReason.set(false);
    this.getCurrentWeekDates();
  }

  async searchcarpenterFromDB(): Promise<void> {
    if (!this.choice.searchText().trim() || !(await this.choice.search())) return;
    this.showSelectReason.set(false);
    this.getCurrentWeekDates();
  }

  select(day: string): void {
    if (day >= today()) this.selectedDate.set(day);
  }

  rowsOf(carpenter: CarpenterRecord): VisitReasonRow[] {
    return this.isSelected(carpenter) ? this.reasonInfo() : bookedRows(carpenter, this.planner());
  }

  /** A toggle on another carpenter drops the unsent changes of the one before. */
  shceduledDate(carpenter: CarpenterRecord, at: DaySlot, isTicked: boolean): void {
    const before = this.rowsOf(carpenter);
    const others = before.filter((row) => !sameSlot(row, at));
    const rows = isTicked ? [...others, newRow(at, others[0], this.servicesList())] : others;
    if (!this.isSelected(carpenter) || !before.length) this.expanded.set(rows[0]);
    this.selectedCarpender.set(carpenter);
    this.reasonInfo.set(rows);
    this.select((rows.findLast((row) => row.isNew && row.slot === at.slot) ?? at).day);
    this.choice.showCarpenter.set([carpenter]);
    this.showSelectReason.set(true);
  }

  changeRow(at: DaySlot, change: Partial<VisitReasonRow>): void {
    this.reasonInfo.update((rows) => rows.map((row) => (sameSlot(row, at) ? { ...row, ...change } : row)));
  }

  async carpenterSubmit(): Promise<void> {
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
    await this.sender.send(
      {
        SITE_ID: planner.siteId,
        SUPERVISOR_ID: planner.userId,
        CARPENTER_ID: carpenter.CARPENTER_ID,
        VISIT_TYPE: 'CARPENTER_VISIT',
        SUPERVISOR_VISIT_REASON: '',
        CARPENTER_VISIT_DONE: rows.map((row) => visitOf(row, carpenter)),
        CREATED_BY: planner.userId,
      },
      tellSuccess,
    );
  }

  private isSelected(carpenter: CarpenterRecord): boolean {
    return hasId(carpenter, this.selectedCarpender()?.CARPENTER_ID);
  }

  private getCurrentWeekDates(): void {
    this.weekShown.set({ day: this.selectedDate() });
  }
}
