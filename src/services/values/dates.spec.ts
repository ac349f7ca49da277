import { afterEach, describe, expect, it, vi } from 'vitest';
import {
  compareDates,
  convertCurrentDate,
  convertDateStamp,
  convertTime,
  convertTimeStamp,
  dayText,
  formatDate,
  momentText,
  readDay,
  today,
} from './dates';

afterEach(() => vi.useRealTimers());

it.each([
  ['2024-03-05', '05-03-2024', '05-03-2024 00:00 am', '05-03-2024 | 12:00AM'],
  ['2024-03-05 14:07:09', '05-03-2024', '05-03-2024 14:07 pm', '05-03-2024 | 2:07PM'],
  ['2024/03/05 14:07:09', '05-03-2024', '05-03-2024 14:07 pm', '05-03-2024 | 2:07PM'],
  ['20241231235959', '31-12-2024', '31-12-2024 23:59 pm', '31-12-2024 | 11:59PM'],
  [new Date(2024, 2, 5, 9, 30).toISOString(), '05-03-2024', '05-03-2024 09:30 am', '05-03-2024 | 9:30AM'],
  ['0000-00-00', '', '', ''],
  ['NA', '', '', ''],
  [null, '', '', ''],
])('shows %j in local time', (value, ...shown) => {
  expect([convertDateStamp(value), convertTimeStamp(value), formatDate(value)]).toEqual(shown);
});

it.each([
  ['2026-12-05 19:05:00', '05-12-2026', '05-12-2026 07:05 PM'],
  ['2026-12-05', '05-12-2026', '05-12-2026'],
  ['05-12-2026', '05-12-2026', '05-12-2026'],
  ['05/12/2026 19:05', '05-12-2026', '05-12-2026 07:05 PM'],
  ['05-Dec-2026', '05-12-2026', '05-12-2026'],
  ['2026-DEC-05', '05-12-2026', '05-12-2026'],
  ['2026-12-05 | 07:05 PM', '05-12-2026', '05-12-2026 07:05 PM'],
  ['2026-12-05 | 19:05 PM', '05-12-2026', '05-12-2026 07:05 PM'],
  ['05-12-2026 12:05 am', '05-12-2026', '05-12-2026 12:05 AM'],
  ['Dec 5, 2026, 7:05:00\u202fPM', '05-12-2026', '05-12-2026 07:05 PM'],
  ['Dec 5, 2026 12:00:00 AM', '05-12-2026', '05-12-2026 12:00 AM'],
  ['2026-12-05 7:05', '05-12-2026', '05-12-2026 07:05 AM'],
  [String(new Date(2026, 11, 5, 19, 5).getTime()), '05-12-2026', '05-12-2026 07:05 PM'],
  ['Not yet: week 51', 'Not yet: week 51', 'Not yet: week 51'],
  ['31-31-2026', '31-31-2026', '31-31-2026'],
  ['0000-00-00 00:00:00', '', ''],
  ['null', '', ''],
  [undefined, '', ''],
])('reads %j in whatever spelling it comes', (value, shownAsDay, shownAsMoment) =>
  expect([dayText(value), momentText(value)]).toEqual([shownAsDay, shownAsMoment]),
);

it.each([
  ['00:05', '12:05AM'],
  ['09:30:15', '9:30AM'],
  ['12:00', '12:00PM'],
  ['23:59:59', '11:59PM'],
  ['9:30', '9:30'],
  ['24:00', '24:00'],
  ['', ''],
])('shows the time %j as %j', (time, shown) => expect(convertTime(time)).toBe(shown));

describe.each(['00:05:03', '23:05:03'])('on 9 January 2025 at %s', (time) => {
  it('knows the local day', () => {
    vi.setSystemTime(new Date(`2025-01-09T${time}`));
    expect(today()).toBe('2025-01-09');
    expect(convertCurrentDate()).toBe(`20250109${time.replaceAll(':', '')}`);
    const days = ['2025-01-08', '2025-01-09', '2025-01-10', '', 'soon'];
    expect(days.filter((day) => !compareDates(day))).toEqual(['2025-01-08']);
  });
});

it.each([
  '29/12/2026',
  '29-12-2026',
  ' 29.12.2026 ',
  '29/12/26',
  '2026-12-29',
  '2026/12/29',
  '29 Dec 2026',
  '29\u201112\u20112026',
  'Tuesday, 29 December 2026',
  '29-DEC-2026',
  '29th december, 2026',
  'Dec 29, 2026',
  'December 29 2026',
  '29122026',
  '291226',
  '20261229',
  '29Dec2026',
  '29-12-2026 | 2:07PM',
  '2026-12-29 00:00:00',
  "29 Dec '26",
  '29/12/2026 (Tue)',
  '29 Dec 2026, Tuesday.',
  '\u200e29/\u200e12/\u200e2026',
])('reads "%s" as the 29th of December', (text) => expect(readDay(text)).toBe('2026-12-29'));

it.each([
  '',
  'soon',
  '29',
  '2912',
  '30/02',
  '30/02/2026',
  '30022026',
  'Dec 2026',
  '12/2026',
  '12/29/2026',
  '29/12/202',
  '29 De 2026',
  '1/2/3/2026',
  '29/12/2026 9',
])('takes "%s" for no day', (text) => expect(readDay(text)).toBe(''));

it.each([
  ['5/3/2026', '2026-03-05'],
  ['1 Sept 2026', '2026-09-01'],
  ['May 2, 2026', '2026-05-02'],
])('reads "%s" as %s', (text, day) => expect(readDay(text)).toBe(day));

it.each([
  ['27 Dec', '2026-12-27', '2026-12-27'],
  ['27/12', '2026-12-27', '2026-12-27'],
  ['Dec 26th', '2026-12-26', '2026-12-26'],
  ['30.11.', '2026-11-30', '2026-11-30'],
  // Both last June and next June are near enough, so only the field's limits can decide.
  ['1 June', '', '2026-06-01'],
  // Tomorrow typed by mistake isn't taken for a day of last year: the field says that it is too late.
  ['28 Dec', '2026-12-28', '2026-12-28'],
  ['5 Jan', '2027-01-05', '2027-01-05'],
  ['29 Feb', '', ''],
])('on 27 December 2026 takes "%s" for "%s", and where days end today for "%s"', (text, day, ended) => {
  vi.setSystemTime(new Date('2026-12-27T10:00'));
  expect(readDay(text)).toBe(day);
  expect(readDay(text, (candidate) => candidate <= today())).toBe(ended);
});
