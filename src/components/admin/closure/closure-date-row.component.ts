import { Component, computed, inject, input } from '@angular/core';
import { expectedDateExist, lastClosureDate } from '@services/admin/closure/closure-date';
import type { HistoryStage } from '@services/admin/sites/site-record';
import { Navigation } from '@services/navigation/navigation';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';
import type { SiteDetail } from '../detail/site-detail';

/**
 * The "To Do" row that opens the expected closure date. It waits for the history, since otherwise the user
 * could enter a second date.
 */
@Component({
  selector: 'app-closure-date-row',
  imports: [StepRowComponent],
  template: `
    <button
      appStepRow="Expected Closure Date"
      [lookup]="detail().history"
      [done]="date() !== undefined"
      [note]="date()"
      (click)="navigateToExpectedClosureDate()"
    ></button>
  `,
  styles: ':host { display: grid; }',
})
export class ClosureDateRowComponent {
  readonly detail = input.required<SiteDetail>();
  /** The part of the history in which the date must stand. */
  readonly stage = input.required<HistoryStage>();
  /** The name under which the detail opens the date screen, if not its own. */
  readonly caller = input<string>();

  private readonly navigation = inject(Navigation);

  /** The expected closure date. Before the site moves on, only a date that its next step accepts is shown. */
  protected readonly date = computed(() => {
    const detail = this.detail();
    const steps = detail.rowsOf(this.stage());
    const counts = detail.hasMovedOn() || expectedDateExist(steps, detail.site());
    return counts ? lastClosureDate(steps)?.EXPECTED_CLOSURE_DATE : undefined;
  });

  protected navigateToExpectedClosureDate(): void {
    const { param1, param2 } = this.detail().params();
    const [param3, param4, param5, param6, , param7, param8, param9, param10, param11] =
      this.detail().history.value() ?? [];
    void this.navigation.push('ExpectedClosureDatePage', {
      param1,
      param2: this.caller() ?? param2,
      param3,
      param4,
      param5,
      param6,
      param7,
      param8,
      param9,
      param10,
      param11,
    });
  }
}
