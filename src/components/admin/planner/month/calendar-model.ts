import { computed } from '@angular/core';
import { today } from '@services/values/dates';
import { untilChanged } from '@services/values/until-changed';
import { addMonths, endOfMonth, format, getDaysInMonth, parseISO, startOfMonth, subMonths } from 'date-fns';

const run = (first: number, length: number) => Array.from({ length }, (_, index) => first + index);

/** The cells of a month's grid, in weeks from Sunday to Saturday. A grid of under six weeks gets one more. */
export function getDaysOfMonth(date: Date) {
  const before = startOfMonth(date).getDay();
  const days = getDaysInMonth(date);
  const after = 6 - endOfMonth(date).getDay();
  return {
    daysInLastMonth: run(getDaysInMonth(subMonths(date, 1)) - before + 1, before),
    daysInThisMonth: run(1, days),
    daysInNextMonth: run(1, before + days + after < 36 ? after + 7 : after),
  };
}

/** The month that a planner shows: the present one, until the user turns to another. */
export class CalendarModel {
  private readonly date = untilChanged(() => parseISO(today()));

  readonly currentMonth = computed(() => format(this.date(), 'MMMM'));
  readonly currentYear = computed(() => this.date().getFullYear());
  readonly grid = computed(() => getDaysOfMonth(this.date()));

  goToLastMonth(): void {
    this.date.update((date) => endOfMonth(subMonths(date, 1)));
  }

  goToNextMonth(): void {
    this.date.update((date) => endOfMonth(addMonths(date, 1)));
  }

  /** A day of the shown month as "YYYY-MM-DD". A number that the month lacks gives its last day. */
  dayOf(number: number): string {
    const day = Math.min(number, getDaysInMonth(this.date()));
    return `${format(this.date(), 'yyyy-MM')}-${String(day).padStart(2, '0')}`;
  }
}
