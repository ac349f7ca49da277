import { format, isValid, parse, parseISO, subDays } from 'date-fns';
import { isAbsent } from './held.ts';
import { presentDay } from './present-day.ts';

/** A date, or a text in whatever spelling a service sends. */
export type DateValue = Date | string | null | undefined;

const STAMP = 'yyyyMMddHHmmss';
const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/** "2024-03-05" of a day as people and services write it: see `readDay`. It need not be a day of the calendar. */
function isoDay(text: string): string {
  const written = text
    .trim()
    .toLowerCase()
    .replace(/(\d)(?:st|nd|rd|th)\b/, '$1')
    .replace(/^(\d{4})(\W+)(\w+)(\W+)(\w+)$/, '$5$4$3$2$1');
  const [, one, other, year] = /^(\w+)[\s/.,-]+(\w+)[\s/.,-]+(\d{4}|\d\d)$/.exec(written) ?? [];
  if (!one || !other || !year) return '';
  const [day, month] = /^\d/.test(one) ? [one, other] : [other, one];
  const named = /^[a-z]{3,9}$/.test(month) && MONTHS.indexOf(month.slice(0, 3)) + 1;
  const [monthNumber, dayNumber] = [named || month, day].map((part) => String(part).padStart(2, '0'));
  return `${year.padStart(4, '20')}-${monthNumber}-${dayNumber}`;
}

/** The text in ISO form, whatever the spelling of its day, and whether its time has 12 hours or 24. */
function isoText(text: string): string {
  if (/^\d{4}-\d\d-\d\d(?!.*m$|\s+\d:)/i.test(text)) return text;
  const [, day = text, hour, minutes, half] =
    /^(.+?)(?:[\s,T|]+(\d\d?)(:[\d:]+)(?:\s?([ap])m)?)?$/i.exec(text) ?? [];
  const hours = half ? (Number(hour) % 12) + (half.toLowerCase() === 'p' ? 12 : 0) : hour;
  return `${isoDay(day) || day}${hour ? `T${String(hours).padStart(2, '0')}${minutes}` : ''}`;
}

/** Reads in local time. The language's own parser takes "2024-03-05" for midnight UTC: a day early in the west. */
export function readDate(value: DateValue): Date | undefined {
  if (!value) return undefined;
  let date: Date;
  if (value instanceof Date) date = value;
  // Milliseconds.
  else if (/^\d{13}$/.test(value)) date = new Date(Number(value));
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

/** How far from now a day may lie whose year is left out: nine months, in milliseconds. */
const NEAR = 270 * 24 * 60 * 60 * 1000;

/** What people also write, in the way that `isoDay` reads. */
const plainlyWritten = (text: string) =>
  text
    .replace(/['’()\p{Cf}]/gu, '')
    .replace(/\p{Pd}/gu, '-')
    .replace(/\b(?:sun|mon|tue|wed|thu|fri|sat)[a-z]*/i, '')
    .replace(/^[\s.,]+|[\s.,]+$/g, '')
    .replace(/[\s,T|]+\d{1,2}:\d\d.*$/, '')
    .replace(/^((?:19|20)\d\d)(0\d|1[0-2])(\d\d)$/, '$1-$2-$3')
    .replace(/^(\d\d)(\d\d)((?:19|20)?\d\d)$/, '$1-$2-$3')
    .replace(/\d(?=[a-z]{3})|[a-z](?=\d)/gi, '$& ');

/**
 * A day as people write it: "29/12/2026", "29.12.26", "29122026", "2026-12-29", "29 Dec 2026", "Dec 29, 2026". Gives
 * "2026-12-29", or the empty text for what is no day. Between numbers the day stands before the month, unless the year
 * comes first. Without a year, as in "29 Dec", it is the day near today, as far as there is only one that `isAllowed`.
 */
export function readDay(text: string, isAllowed: (day: string) => boolean = () => true): string {
  const written = plainlyWritten(text);
  const day = backEndDate(isoDay(written));
  if (day) return day;
  const near = [-1, 0, 1]
    .map((years) => backEndDate(isoDay(`${written} ${new Date().getFullYear() + years}`)))
    .filter((candidate) => Math.abs(Date.parse(candidate) - Date.now()) < NEAR);
  return [near.filter(isAllowed), near].find(({ length }) => length === 1)?.[0] ?? '';
}

const dayNow = () => backEndDate(new Date());
/** What a template or a `computed` makes of this goes on to the new day. */
export function today(): string {
  presentDay();
  return dayNow();
}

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

/** Now, or the next second that this run hasn't given yet, for what is told apart by its second. */
export function distinctMoment(): Date {
  lastStamped = Math.max(Date.now(), lastStamped + 1000);
  return new Date(lastStamped);
}

/** A creation stamp that no earlier one of this run shares: a document is deleted by its stamp. */
export const distinctStamp = () => writeDate(distinctMoment(), STAMP);

const NAMED_MONTH = 'dd-MMM-yyyy';

/** "05-Mar-2024": a day in the administrator build, and in a few places of the field app. */
export const shownDay = (value: DateValue) => writeDate(value, NAMED_MONTH);

/** What a screen shows in place of a date that can't be read: the text as it came, unless that stands for none. */
const unreadText = (value: DateValue) =>
  value instanceof Date || isAbsent(value) || /^0000/.test(value) ? '' : String(value);

/** "05-03-2024": a day that a service sent, whatever its spelling. In the administrator build "05-Mar-2024". */
export const dayText = (value: DateValue, month: 'number' | 'name' = 'number') =>
  writeDate(value, month === 'name' ? NAMED_MONTH : 'dd-MM-yyyy') || unreadText(value);

/** "05-03-2024 02:07 PM", and of a value without a time the day alone. */
export const momentText = (value: DateValue) =>
  (value instanceof Date || /^\d{13}|:/.test(value ?? '') ? dayAndTime(value) : '') || dayText(value);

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
  return !date || backEndDate(date) >= today();
}

/** Whether two values name the same calendar day; an empty one equals only another empty one. */
export const sameDay = (one: DateValue, other: DateValue) => backEndDate(one) === backEndDate(other);
