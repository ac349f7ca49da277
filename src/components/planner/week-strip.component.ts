import { Component, computed, inject, input, model, output } from '@angular/core';
import { CalenderService, type Week } from '@services/values/calender.service';
import { sameDay, writeDate } from '@services/values/dates';
import { IconButtonComponent } from '../ui/icon/icon-button.component';

/** Lets the user choose one day of a week. Turning to another week doesn't choose a day. */
@Component({
  selector: 'app-week-strip',
  imports: [IconButtonComponent],
  styleUrl: './week-strip.component.css',
  host: { '[class.headed]': 'heading()' },
  template: `
    <div class="week-row">
      <button appIconButton="previous" label="Previous week" (click)="getPreviousWeekDates()"></button>
      <h2 aria-live="polite">{{ heading() ?? label() }}</h2>
      <button appIconButton="next" label="Next week" (click)="getNextWeekDates()"></button>
    </div>
    <div class="days">
      @for (day of week(); track $index) {
        <button
          type="button"
          [attr.aria-label]="day.day + ' ' + day.date + ', ' + writeDate(day.datetime, 'MMMM d, yyyy')"
          [attr.aria-pressed]="sameDay(day.datetime, selected())"
          (click)="picked.emit(day.datetime)"
        >
          <span>{{ day.day }}</span>&ngsp;
          <strong>{{ day.date }}</strong>
        </button>
      }
    </div>
  `,
})
export class WeekStripComponent {
  readonly week = model.required<Week>();
  readonly selected = input<Date>();
  /**
   * A heading in place of the week's dates. It always stands above the days, which `--days-indent` lines up
   * with a grid below.
   */
  readonly heading = input<string>();
  /** The tapped day, at noon. */
  readonly picked = output<Date>();

  private readonly calender = inject(CalenderService);

  protected readonly sameDay = sameDay;
  protected readonly writeDate = writeDate;
  protected readonly label = computed(() => {
    const { 0: first, 6: last } = this.week();
    const weekDays = first.month === last.month ? first.date : `${first.date}  ${first.month}`;
    return `${weekDays} - ${last.date}  ${last.month}`;
  });

  protected getPreviousWeekDates(): void {
    this.week.update((week) => this.calender.getPreviousWeek(week[0].datetime));
  }

  protected getNextWeekDates(): void {
    this.week.update((week) => this.calender.getNextWeek(week[6].datetime));
  }
}
