import { Injectable } from '@angular/core';
import { addDays, addWeeks, setHours, startOfWeek } from 'date-fns';

interface CalendarDay {
  /** The day of the month. */
  date: number;
  /** The short names of weekday and month, in the device's language. */
  day: string;
  month: string;
  year: number;
  /** At noon, so that no change of the clocks moves it to another day. */
  datetime: Date;
}

type Seven<Day> = [Day, Day, Day, Day, Day, Day, Day];

/** Sunday to Saturday. */
export type Week = Seven<CalendarDay>;

function calendarDay(datetime: Date): CalendarDay {
  return {
    date: datetime.getDate(),
    day: datetime.toLocaleDateString(undefined, { weekday: 'short' }),
    month: datetime.toLocaleDateString(undefined, { month: 'short' }),
    year: datetime.getFullYear(),
    datetime,
  };
}

/** The week that holds a date, and the weeks beside it. */
@Injectable({ providedIn: 'root' })
export class CalenderService {
  getCurrentWeek(date: Date): Week {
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
