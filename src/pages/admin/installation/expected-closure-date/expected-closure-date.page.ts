import { Component, computed, inject, input, signal } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { expectedDateExist, lastClosureDate } from '@services/admin/closure/closure-date';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { onSiteStored } from '@services/admin/sites/site-changes';
import { type HistoryPart, historyRows, partRows } from '@services/admin/sites/site-history';
import type { HistoryStage, SiteHistoryBundle, SiteRecord } from '@services/admin/sites/site-record';
import type { SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { followWrites } from '@services/navigation/follow-writes';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { RECORDED_MEANWHILE } from '@services/requests/replies';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';

/** The details that open this screen, by the names that they pass as `param2`. */
const CALLERS: Partial<
  Record<string, 'DispatchdetailviewPage' | 'InstallationdetailPage' | 'SiteclosureformPage'>
> = {
  DispatchdetailviewPage: 'DispatchdetailviewPage',
  InstallationdetailPage: 'InstallationdetailPage',
  SiteClosureFormPage: 'SiteclosureformPage',
};

@Component({
  selector: 'page-expected-closure-date',
  imports: [DateStepComponent, DayPipe],
  templateUrl: './expected-closure-date.page.html',
})
export class ExpectedClosureDatePage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name. */
  readonly param2 = input.required<string>();
  // The parts of the history, of which dispatch, installation and closure count.
  readonly param3 = input<HistoryPart>();
  readonly param4 = input<HistoryPart>();
  readonly param5 = input<HistoryPart>();
  readonly param6 = input<HistoryPart>();
  readonly param7 = input<HistoryPart>();
  readonly param8 = input<HistoryPart>();
  readonly param9 = input<HistoryPart>();
  readonly param10 = input<HistoryPart>();
  readonly param11 = input<HistoryPart>();

  private readonly sites = inject(Sites);
  private readonly submit = olderSubmitter();
  private readonly openAnew = screenReplacer();
  /** The steps that were stored while this screen is open, such as an earlier date whose reply came late. */
  private readonly laterSteps = signal<SiteRecord[]>([]);
  /** The history as it was read again, since a colleague can have recorded a date meanwhile. */
  private readonly laterHistory = signal<SiteHistoryBundle | undefined>(undefined);

  /** All days that were sent from here. One that turns out to be stored only later can still be corrected. */
  private readonly sent = signal<readonly string[]>([]);

  protected readonly previousExpectedDateList = computed(() => {
    const later = lastClosureDate(this.laterSteps());
    const read = [
      this.rowsOf('DISPATCH', this.param8()),
      this.rowsOf('INSTALLATION', this.param9()),
      this.rowsOf('SITE_CLOSURE', this.param10()),
    ].flatMap((steps) => lastClosureDate(steps) ?? []);
    return later ? [...read.filter(({ STAGE }) => STAGE !== later.STAGE), later] : read;
  });
  /** Each stage gets only one date, but a day that was sent from here can be corrected. */
  protected readonly showExpectedDateButton = computed(() =>
    this.previousExpectedDateList().every(
      ({ STAGE, EXPECTED_CLOSURE_DATE }) =>
        STAGE !== this.param1().CURRENT_STAGE || this.sent().includes(EXPECTED_CLOSURE_DATE),
    ),
  );
  protected readonly textOf = textOf;

  constructor() {
    onSiteStored(this.param1, (change) =>
      this.laterSteps.update((steps) => [...steps, { ...this.param1(), ...change }]),
    );
    followWrites(this.param1, () => this.showExpectedDateButton() && this.readAgain());
  }

  protected scheduleExpectedClosure(day: string): void {
    const site = this.param1();
    const caller = CALLERS[this.param2()];
    this.sent.update((days) => [...days, shownDay(day)]);
    const step: SiteStep = {
      activity: 'EXPECTED_CLOSURE_DATE_UPDATE',
      agent: 'site',
      values: 'texts',
      orEmpty: ['UPDATION_DATE', 'LOST_REASON'],
      sets: { EXPECTED_CLOSURE_DATE: day },
      restsOn: ['stage'],
      gate: [
        textOf(site.CURRENT_STAGE) as HistoryStage,
        (steps, now) => {
          const isRecorded = expectedDateExist(steps, now);
          // A colleague has saved this date, or has gone on since. So it can't be corrected from here.
          if (isRecorded) this.sent.set([]);
          return [[!isRecorded, RECORDED_MEANWHILE]];
        },
      ],
    };
    void this.submit({
      send: () => this.sites.update(site, step, { loader: 'Updating Lead...', limit: 0 }),
      done: () => caller && this.openAnew(caller, { param1: site }),
    });
  }

  private rowsOf(stage: HistoryStage, part: HistoryPart | undefined): SiteRecord[] {
    const later = this.laterHistory();
    return later ? historyRows(later, stage) : (partRows(part, stage) ?? []);
  }

  /** Reads the history again. If this fails, a date that can't be saved is still turned down when sent. */
  private async readAgain(): Promise<void> {
    const history = await this.sites.history(this.param1()).catch(() => undefined);
    if (history && this.showExpectedDateButton()) this.laterHistory.set(history);
  }
}
