import { format, isValid, parse, parseISO, startOfDay, subDays } from 'date-fns';
import { isAbsent } from './held';

/** A date, or a text in one of the services' spellings: see `isoText`. */
export type DateValue = Date | string | null | undefined;

const STAMP = 'yyyyMMddHHmmss';
const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/**
 * "2024-03-05" of a text that has its day first, its month as a name or slashes for hyphens, and "T14:07" of its
 * "| 02:07 PM". Other texts stay as they are.
 */
const isoText = (text: string) =>
  text
    .replace(/^(\d+)[-/](\d\d|[a-z]{3})[-/](\d+)/i, (_, first: string, month: string, last: string) => {
      const number = MONTHS.indexOf(month.toLowerCase()) + 1;
      const days = [first, number ? String(number).padStart(2, '0') : month, last];
      return (last.length === 4 ? days.reverse() : days).join('-');
    })
    .replace(/[ T|]+(\d\d)(:[\d:]+) ?([ap])m$/i, (_, hour: string, minutes: string, half: string) => {
      const hours = (Number(hour) % 12) + (half.toLowerCase() === 'p' ? 12 : 0);
      return `T${String(hours).padStart(2, '0')}${minutes}`;
    });

/** Reads in local time. The language's own parser takes "2024-03-05" for midnight UTC: a day early in the west. */
export function readDate(value: DateValue): Date | undefined {
  if (!value) return undefined;
  let date: Date;
  if (value instanceof Date) date = value;
  else if (/^\d{14}/.test(value)) date = parse(String(value).slice(0, 14), STAMP, new Date());
  else date = parseISO(isoText(String(value)));
  return isValid(date) ? date : undefined;
}

/** Writes with a date-fns pattern. What is no date gives the empty text. */
export function writeDate(value: DateValue, pattern: string): string {
  const date = readDate(value);
  return date ? format(date, pattern) : '';
}

/** "2024-03-05": a day as it travels, and as the date field holds it. */
export const backEndDate = (value: DateValue) => writeDate(value, 'yyyy-MM-dd');

/** "2024/03/05 00:00:00": a day as the administrator build sends it. */
export const slashedDate = (value: DateValue) => writeDate(value, 'yyyy/MM/dd HH:mm:ss');

/** "2024-03-05 14:07:09": a moment as it travels. */
export const backEndMoment = (value: DateValue) => writeDate(value, 'yyyy-MM-dd HH:mm:ss');

export const today = () => backEndDate(new Date());

export const daysAgo = (days: number) => backEndDate(subDays(new Date(), days));

/** The bounds of a date field: 1 January and 31 December, so many years from now. */
export const firstDayOfYear = (fromNow: number) => `${new Date().getFullYear() + fromNow}-01-01`;
export const lastDayOfYear = (fromNow: number) => `${new Date().getFullYear() + fromNow}-12-31`;

/** "2024-03-05 14:07:09": a picked day, with the time of day at which it is sent. */
export const atThisTime = (day: DateValue) => `${backEndDate(day)} ${writeDate(new Date(), 'HH:mm:ss')}`;

/** The earliest day that may be entered for something that has already happened. */
export const previousTwoDay = () => daysAgo(2);

/** "20240305140709": the creation stamp of now. */
export const convertCurrentDate = () => writeDate(new Date(), STAMP);

let lastStamped = 0;

/** A creation stamp that no earlier one of this run shares: a document is deleted by its stamp. */
export function distinctStamp(): string {
  lastStamped = Math.max(Date.now(), lastStamped + 1000);
  return writeDate(new Date(lastStamped), STAMP);
}

const NAMED_MONTH = 'dd-MMM-yyyy';

/** "05-Mar-2024": a day in the administrator build, and in a few places of the field app. */
export const shownDay = (value: DateValue) => writeDate(value, NAMED_MONTH);

/** What a screen shows in place of a date that can't be read: the text as it came, unless that stands for none. */
const asItCame = (value: DateValue) =>
  value instanceof Date || isAbsent(value) || value.startsWith('0000') ? '' : value;

/** "05-03-2024": a day that a service sent, whatever its spelling. In the administrator build "05-Mar-2024". */
export const dayText = (value: DateValue, month: 'number' | 'name' = 'number') =>
  writeDate(value, month === 'name' ? NAMED_MONTH : 'dd-MM-yyyy') || asItCame(value);

/** "05-03-2024 02:07 PM", and of a value without a time the day alone. */
export const momentText = (value: DateValue) =>
  (value instanceof Date || /^\d{14}|:/.test(value ?? '') ? dayAndTime(value) : '') || dayText(value);

/** "05-03-2024" */
export const convertDateStamp = (value: DateValue) => writeDate(value, 'dd-MM-yyyy');

/** "05-03-2024 14:07 pm" */
export const convertTimeStamp = (value: DateValue) => writeDate(value, 'dd-MM-yyyy HH:mm aaa');

/** "05-03-2024 02:07 PM" */
export const dayAndTime = (value: DateValue) => writeDate(value, 'dd-MM-yyyy hh:mm a');

/** "05-03-2024 | 2:07PM": when a note was written or a file uploaded. */
export const formatDate = (value: DateValue) => writeDate(value, "dd-MM-yyyy '|' h:mma");

/** "14:07:09" gives "2:07PM"; what is no time of day comes back as it is. */
export function convertTime(time: string | number): string {
  const [, hours, minutes] = /^([01]\d|2[0-3]):([0-5]\d)(?::[0-5]\d)?$/.exec(String(time)) ?? [];
  if (!hours) return String(time);
  return `${Number(hours) % 12 || 12}:${minutes}${Number(hours) < 12 ? 'AM' : 'PM'}`;
}

/** False only for a day before today. */
export function compareDates(day: DateValue): boolean {
  const date = readDate(day);
  return !date || date >= startOfDay(new Date());
}

/** Whether two values name the same calendar day; an empty one equals only another empty one. */
export const sameDay = (one: DateValue, other: DateValue) => backEndDate(one) === backEndDate(other);
