import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import type { DatePickerFormat } from '@services/values/date-picker-format';
import { backEndDate, readDate, today, writeDate } from '@services/values/dates';
import { OverlayRef } from '@services/views/overlays';
import { addDays, addMonths, eachDayOfInterval, endOfMonth, getYear, setYear, startOfMonth } from 'date-fns';
import { ArrowKeysDirective } from '../arrow-keys.directive';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';

export interface DayRange {
  earliest: string;
  latest: string;
}

export function isWithin(day: string, { earliest, latest }: DayRange): boolean {
  return day >= earliest && (!latest || day <= latest);
}

/** The month view of the date field. It closes with the chosen day, or with an empty text for none. */
@Component({
  selector: 'app-calendar',
  imports: [ArrowKeysDirective, IconButtonComponent, IconComponent],
  templateUrl: './calendar.component.html',
  styleUrl: './calendar.component.css',
})
export class CalendarComponent {
  readonly selected = input.required<string>();
  readonly range = input.required<DayRange>();
  readonly format = input.required<DatePickerFormat>();

  protected readonly overlay = inject<OverlayRef<string>>(OverlayRef);
  protected readonly weekdays = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
  protected readonly today = today();

  /** The day that has the keyboard focus when the calendar opens. */
  protected readonly start = computed(() => {
    const { earliest, latest } = this.range();
    const candidates = [this.selected(), this.today, earliest, latest];
    return candidates.find((day) => day && isWithin(day, this.range())) ?? this.today;
  });
  private readonly firstOfMonth = linkedSignal(() => startOfMonth(readDate(this.start()) ?? new Date()));

  protected readonly month = computed(() => {
    const { monthYearLabel, monthYearA11yLabel, dateA11yLabel } = this.format().display;
    const { earliest, latest } = this.range();
    const [start, end] = [this.firstOfMonth(), endOfMonth(this.firstOfMonth())];
    return {
      heading: writeDate(start, monthYearLabel),
      name: writeDate(start, monthYearA11yLabel),
      year: getYear(start),
      firstColumn: start.getDay() + 1,
      hasPrevious: backEndDate(addDays(start, -1)) >= earliest,
      hasNext: !latest || backEndDate(end) < latest,
      days: eachDayOfInterval({ start, end }).map((date) => ({
        value: backEndDate(date),
        number: date.getDate(),
        name: writeDate(date, dateA11yLabel),
        allowed: isWithin(backEndDate(date), this.range()),
      })),
    };
  });

  /**
   * The years that the limits allow, and the one that shows. Where there is no limit, they reach fifty years
   * back and ten ahead.
   */
  protected readonly years = computed(() => {
    const { earliest, latest } = this.range();
    const yearOf = (day: string) => Number(day.slice(0, 4));
    const [present, shown] = [yearOf(this.today), this.month().year];
    const first = Math.min(shown, earliest ? yearOf(earliest) : present - 50);
    const last = Math.max(shown, latest ? yearOf(latest) : present + 10);
    return Array.from({ length: last - first + 1 }, (_, index) => last - index);
  });

  /** Shows the same month of another year, or the nearest one that has an allowed day. */
  protected turnTo(year: string): void {
    const { earliest, latest } = this.range();
    const wanted = backEndDate(setYear(this.firstOfMonth(), Number(year)));
    const day = wanted < earliest ? earliest : latest && wanted > latest ? latest : wanted;
    this.firstOfMonth.set(startOfMonth(readDate(day) ?? new Date()));
  }

  protected turn(months: number): void {
    this.firstOfMonth.update((first) => addMonths(first, months));
  }
}
