import { Component, input, model, output, signal } from '@angular/core';
import { formRefuser } from '@services/admin/requests/form-refuser';
import { onBack } from '@services/navigation/back-button';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { compareDates, firstDayOfYear, lastDayOfYear } from '@services/values/dates';
import { DateFieldComponent, type DayLimit } from '../../ui/form/date-field.component';
import { FieldComponent } from '../../ui/form/field.component';
import { FormPageComponent } from '../../ui/form/form-page.component';

/**
 * A whole screen that asks for one day. Its content stands above the question and the date field.
 *
 *     <app-date-step heading="Follow up date" question="When …?" missingText="…" pastTitle="…"
 *       [(day)]="day" (picked)="save($event)" />
 */
@Component({
  selector: 'app-date-step',
  imports: [DateFieldComponent, FieldComponent, FormPageComponent],
  template: `
    <app-form-page
      class="short"
      [heading]="heading()"
      [subheading]="subheading()"
      [enterSubmits]="enterSubmits()"
      (submitted)="submit()"
    >
      <ng-content />
      @if (isOpen()) {
        <section class="card">
          <h2>{{ question() }}</h2>
          <div class="fields">
            <app-field [label]="label()" [mandatory]="!!missingText()">
              <app-date-field
                format="month-first"
                [earliest]="earliest()"
                [latest]="latest()"
                [value]="day()"
                (valueChange)="change($event)"
              />
            </app-field>
          </div>
        </section>
      }
      @if (isOpen()) {
        <button actions class="button primary">{{ submitText() }}</button>
      }
    </app-form-page>
  `,
  styles: ':host { display: contents; } h2 { text-wrap: balance; }',
})
export class DateStepComponent {
  readonly heading = input.required<string>();
  /** Usually the customer's name. */
  readonly subheading = input<string | null>();
  readonly question = input.required<string>();
  readonly label = input('Date');
  readonly submitText = input('Submit');
  /** "YYYY-MM-DD", or empty. */
  readonly day = model('');
  /**
   * The first and the last day of the calendar: 1 January of this year and the end of next year, unless
   * given. With "" there is no limit.
   */
  readonly earliest = input<DayLimit>(() => firstDayOfYear(0));
  readonly latest = input<DayLimit>(() => lastDayOfYear(1));
  /** The text of the "Error" alert for a submit without a day. Without it, the day may stay empty. */
  readonly missingText = input<string>();
  /** The title of the alert for a day before today. Without it, such a day is accepted. */
  readonly pastTitle = input<string>();
  /** Whether Enter submits the form. Only where a question follows, or the day can simply be sent again. */
  readonly enterSubmits = input(false);
  /** While false there is no question, no field and no button. */
  readonly isOpen = input(true);
  /** What the device's Back does. Without it, Back opens the screen below. */
  readonly back = input<() => unknown>();
  /** Emits the day after a submit, once both checks have passed. */
  readonly picked = output<string>();

  private readonly refuse = formRefuser();
  private readonly hasChanged = signal(false);

  constructor() {
    const mayLeave = askBeforeLeaving(() => this.isOpen() && this.hasChanged());
    const close = screenCloser();
    onBack(async () => (await mayLeave()) && (this.back() ?? close)());
  }

  protected change(day: string): void {
    this.day.set(day);
    this.hasChanged.set(true);
  }

  protected submit(): void {
    const day = this.day();
    if (!day && this.missingText()) void this.refuse('Error', this.missingText());
    else if (this.pastTitle() && !compareDates(day)) void this.refuse(this.pastTitle());
    else this.picked.emit(day);
  }
}
