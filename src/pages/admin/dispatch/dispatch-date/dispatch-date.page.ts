import { Component, computed, inject, input, signal } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { type NamedValue, ValueListComponent } from '@components/ui/cards/value-list.component';
import { ThirtyPercent } from '@services/admin/dispatch/thirty-percent';
import {
  plannedDateRecord,
  plannedDispatchDate,
  type ThirtyPercentRecord,
} from '@services/admin/dispatch/thirty-percent-record';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Dialogs } from '@services/feedback/dialogs';
import { followWrites } from '@services/navigation/follow-writes';
import { screenCloser } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { shownDay } from '@services/values/dates';
import { Doubts } from '@services/writes/doubts';

/** Sets the day on which a site's order is to leave the factory. */
@Component({
  selector: 'page-dispatch-date',
  imports: [DateStepComponent, ValueListComponent],
  template: `
    <app-date-step
      heading="Dispatch Date"
      question="When you want the product to be dispatched?"
      missingText="Dispatch Date not selected !"
      pastTitle="You can not have past date as dispatch date !"
      [subheading]="param1().CUSTOMER_NAME ?? undefined"
      [isOpen]="!plannedMeanwhile() || canCorrect()"
      [enterSubmits]="true"
      (picked)="ScheduleDispatchDate($event)"
    >
      <app-value-list [values]="DateList()" />
      @if (plannedMeanwhile()) {
        <p class="notice">The dispatch date is set already: {{ plannedMeanwhile() }}.</p>
      }
    </app-date-step>
  `,
})
export class DispatchDatePage {
  readonly param1 = input.required<SiteRecord>();
  /** The 30% record, in which the date is stored, as the caller has read it. */
  readonly param2 = input<ThirtyPercentRecord>();

  private readonly thirtyPercent = inject(ThirtyPercent);
  private readonly user = inject(AdminUser);
  private readonly doubts = inject(Doubts);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();

  /** The date that has been set since the screen was opened. A site has only one. */
  protected readonly plannedMeanwhile = signal('');
  /** Whether that date can be corrected: it is the user's own, and its reply was lost. */
  protected readonly canCorrect = signal(false);
  protected readonly DateList = computed(() =>
    Object.entries({
      'Cheque/UTR Date': this.param2()?.CHEQUE_DATE,
      'Expected Ready Date': this.param1().EXPECTED_READY_DATE,
      'Actual Ready Date': this.param1().ACTUAL_READY_DATE,
    }).map(([label, date]): NamedValue => [label, shownDay(date)]),
  );

  constructor() {
    followWrites(this.param1, () => this.readAgain());
  }

  protected ScheduleDispatchDate(day: string): void {
    const site = this.param1();
    void this.submit({
      send: () =>
        this.thirtyPercent.add(
          site,
          'dispatch date',
          (stored) => plannedDateRecord(site, this.user.PCode(), stored, day),
          { loader: 'Updating Site...', failure: 'Site updation failed !' },
        ),
      done: async () => {
        await this.closeScreen();
        await this.dialogs.notice('Dispatch Date updated successfully !');
      },
    });
  }

  /** Reads the date again. If this fails, a date that can't be saved is still turned down when sent. */
  private async readAgain(): Promise<void> {
    const [record, canCorrect] = await Promise.all([
      this.thirtyPercent.forDetail(this.param1()).catch(() => undefined),
      this.doubts.canCorrect('dispatch date', this.param1().SITE_ID),
    ]);
    this.plannedMeanwhile.set(plannedDispatchDate(record));
    this.canCorrect.set(canCorrect);
  }
}
