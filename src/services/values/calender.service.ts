import { Injectable } from '@angular/core';
import { addDays, addWeeks, setHours, startOfWeek } from 'date-fns';

/** Made only once: making one takes as long as drawing a day, and a planner shows hundreds of days. */
const weekdayName = new Intl.DateTimeFormat(undefined, { weekday: 'short' });
const monthName = new Intl.DateTimeFormat(undefined, { month: 'short' });

const calendarDay = (datetime: Date) => ({
  date: datetime.getDate(),
  day: weekdayName.format(datetime),
  month: monthName.format(datetime),
  year: datetime.getFullYear(),
  datetime,
});

type Seven<Day> = [Day, Day, Day, Day, Day, Day, Day];

/** Sunday to Saturday. */
export type Week = Seven<ReturnType<typeof calendarDay>>;

/** Gives the week in which a date falls, the week before and the week after. */
@Injectable({ providedIn: 'root' })
export class CalenderService {
  getCurrentWeek(date: Date): Week {
    // At noon, so that no change of the clocks moves it to another day.
    const sunday = setHours(startOfWeek(date, { weekStartsOn: 0 }), 12);
    return Array.from({ length: 7 }, (_, weekday) => calendarDay(addDays(sunday, weekday))) as Week;
  }

  getNextWeek(date: Date): Week {
    return this.getCurrentWeek(addWeeks(date, 1));
  }

  getPreviousWeek(date: Date): Week {
    return this.getCurrentWeek(addWeeks(date, -1));
  }
}
