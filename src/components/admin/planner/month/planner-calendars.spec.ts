import type { VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { presentDay } from '@services/values/present-day';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { tConvert } from '../visit-lines';
import { CalendarModel, getDaysOfMonth } from './calendar-model';
import { CarpenterPlannerCalendar, SiteVisitPlannerCalendar } from './planner-calendars';

const noon = (day: string) => new Date(`${day}T12:00`);
const turnTo = (day: string) => vi.useFakeTimers({ toFake: ['Date'], now: noon(day) });
afterEach(() => vi.useRealTimers());

describe('the month', () => {
  it.each([
    ['2020-06-15', [31], 30, 11],
    ['2020-05-31', [26, 27, 28, 29, 30], 31, 6],
    ['2020-02-01', [26, 27, 28, 29, 30, 31], 29, 7],
    ['2021-02-10', [31], 28, 13],
    ['2026-02-10', [], 28, 7],
  ])('of %s fills whole weeks', (day, before, days, after) => {
    const grid = getDaysOfMonth(noon(day));
    expect(grid.daysInLastMonth).toEqual(before);
    expect([grid.daysInThisMonth.at(-1), grid.daysInNextMonth.at(-1)]).toEqual([days, after]);
  });

  it('moves across the year, skips no short month, and has a day for every number', () => {
    turnTo('2026-12-31');
    const month = new CalendarModel();
    month.goToNextMonth();
    month.goToNextMonth();
    expect([month.currentMonth(), month.currentYear(), month.dayOf(31)]).toEqual([
      'February',
      2027,
      '2027-02-28',
    ]);
    month.goToLastMonth();
    presentDay.set('the next one');
    month.goToLastMonth();
    expect(month.dayOf(5), 'a new day turns nothing back').toBe('2026-12-05');
  });
});

describe('marks and spans', () => {
  const visits = [
    ['2026-05-27', '2026-05-29'],
    ['2026-06-04', '2026-06-04'],
    ['2026-06-05', '2026-06-05'],
    ['2026-05-20', '2026-06-10'],
    ['2027-05-14', '2027-05-14'],
    ['', 'null'],
  ].map(([VISIT_DATE_FROM, VISIT_DATE_TO]) => ({ VISIT_DATE_FROM, VISIT_DATE_TO }) as VisitPlanRow);

  it.each([
    ['a supervisor', SiteVisitPlannerCalendar, [20, 27], [1]],
    ['a carpenter', CarpenterPlannerCalendar, [20, 27, 29], [0, 1]],
  ])('of %s, eight days across the end of a month', (_, Calendar, marked, listed) => {
    turnTo('2026-05-28');
    const calendar = new Calendar();
    calendar.setSelectedDates(visits);
    expect(calendar.month.grid().daysInThisMonth.filter((day) => calendar.addDateClass(day))).toEqual(marked);
    expect(calendar.visitsOfSpan('2026-05-28').map((visit) => visits.indexOf(visit))).toEqual(listed);
  });
});

it.each([
  ['14:30:00', '2:30:00 PM'],
  ['09:05', '9:05 AM'],
  ['00:15:00', '12:15:00 AM'],
  ['12:00:00', '12:00:00 PM'],
  ['24:00', '24:00'],
  ['2:30 PM', '2:30 PM'],
])('the time %s shows as %s', (time, shown) => expect(tConvert(time)).toBe(shown));
