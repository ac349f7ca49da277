import { Component, computed, input, model } from '@angular/core';
import { today, writeDate } from '@services/values/dates';
import { IconButtonComponent } from '../../../ui/icon/icon-button.component';
import type { PlannerCalendar } from './planner-calendars';

/** A planner's month: one button for each of its days, with a dot on those that have a visit. */
@Component({
  selector: 'app-month-calendar',
  imports: [IconButtonComponent],
  host: { class: 'card', role: 'group', 'aria-label': 'Calendar' },
  styleUrls: ['../../../ui/form/calendar.component.css', './month-calendar.component.css'],
  template: `
    @let month = calendar().month;
    <header>
      <button appIconButton="previous" label="Previous month" (click)="month.goToLastMonth()"></button>
      <h2 aria-live="polite">{{ month.currentMonth() }} {{ month.currentYear() }}</h2>
      <button appIconButton="next" label="Next month" (click)="month.goToNextMonth()"></button>
    </header>
    <div class="days">
      @for (weekday of weekdays; track weekday) {
        <span class="field-label" aria-hidden="true">{{ weekday }}</span>
      }
      @for (number of month.grid().daysInLastMonth; track number) {
        <button type="button" disabled aria-hidden="true">{{ number }}</button>
      }
      @for (cell of cells(); track cell.number) {
        <button
          type="button"
          [class]="cell.mark"
          [attr.aria-label]="cell.label"
          [attr.aria-pressed]="cell.day === selected()"
          [attr.aria-current]="cell.day === today() ? 'date' : null"
          (click)="selected.set(cell.day)"
        >
          {{ cell.number }}
        </button>
      }
      @for (number of month.grid().daysInNextMonth; track number) {
        <button type="button" disabled aria-hidden="true">{{ number }}</button>
      }
    </div>
  `,
})
export class MonthCalendarComponent {
  readonly calendar = input.required<PlannerCalendar>();
  /** "YYYY-MM-DD" */
  readonly selected = model('');

  protected readonly weekdays = ['SU', 'MO', 'TU', 'WE', 'TH', 'FR', 'SA'];
  protected readonly today = today;
  protected readonly cells = computed(() => {
    const calendar = this.calendar();
    return calendar.month.grid().daysInThisMonth.map((number) => {
      const day = calendar.month.dayOf(number);
      const mark = calendar.addDateClass(number);
      return { number, day, mark, label: writeDate(day, 'MMMM d, yyyy') + (mark ? ', has visits' : '') };
    });
  });
}
