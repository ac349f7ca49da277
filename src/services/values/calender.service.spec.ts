import { expect, it } from 'vitest';
import { CalenderService } from './calender.service';
import { writeDate } from './dates';

const calender = new CalenderService();

it.each([
  ['getCurrentWeek', '2024-03-06T15:20', '2024-03-03', [3, 4, 5, 6, 7, 8, 9]],
  ['getCurrentWeek', '2024-03-03T00:00', '2024-03-03', [3, 4, 5, 6, 7, 8, 9]],
  ['getCurrentWeek', '2024-03-09T23:59', '2024-03-03', [3, 4, 5, 6, 7, 8, 9]],
  ['getPreviousWeek', '2024-03-03T12:00', '2024-02-25', [25, 26, 27, 28, 29, 1, 2]],
  // During these two weeks, the clocks in America change.
  ['getNextWeek', '2024-03-09T12:00', '2024-03-10', [10, 11, 12, 13, 14, 15, 16]],
  ['getPreviousWeek', '2024-11-10T12:00', '2024-11-03', [3, 4, 5, 6, 7, 8, 9]],
] as const)('%s of %s starts on %s, each day at noon', (operation, given, sunday, dates) => {
  const week = calender[operation](new Date(given));
  expect(writeDate(week[0].datetime, 'yyyy-MM-dd')).toBe(sunday);
  expect(week.map(({ date, datetime }) => [date, writeDate(datetime, 'HH:mm')])).toEqual(
    dates.map((date) => [date, '12:00']),
  );
});

it('gives each day its own month and year', () => {
  const { 0: first, 6: last } = calender.getCurrentWeek(new Date(2025, 0, 1));
  expect([first.year, last.year]).toEqual([2024, 2025]);
  expect(first.month).not.toBe(last.month);
});
