import { format, isValid, parse, parseISO, subDays } from 'date-fns';
import { isAbsent } from './held.ts';
import { presentDay } from './present-day.ts';

/** A date, or a text in whatever spelling a service sends. */
export type DateValue = Date | string | null | undefined;

const STAMP = 'yyyyMMddHHmmss';
const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/** Writes a day in one of the spellings of `readDay` as "2024-03-05". The calendar may not have that day. */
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

/** Writes a date, with or without a time, in ISO form. The time may be spelt with 12 hours or with 24. */
function isoText(text: string): string {
  if (/^\d{4}-\d\d-\d\d(?!.*m$|\s+\d:)/i.test(text)) return text;
  const [, day = text, hour, minutes, half] =
    /^(.+?)(?:[\s,T|]+(\d\d?)(:[\d:]+)(?:\s?([ap])m)?)?$/i.exec(text) ?? [];
  const hours = half ? (Number(hour) % 12) + (half.toLowerCase() === 'p' ? 12 : 0) : hour;
  return `${isoDay(day) || day}${hour ? `T${String(hours).padStart(2, '0')}${minutes}` : ''}`;
}

/** Reads a date in local time. `new Date('2024-03-05')` would be midnight UTC: in America, the day before. */
export function readDate(value: DateValue): Date | undefined {
  if (!value) return undefined;
  let date: Date;
  if (value instanceof Date) date = value;
  // A moment in milliseconds.
  else if (/^\d{13}$/.test(value)) date = new Date(Number(value));
  else if (/^\d{14}/.test(value)) date = parse(String(value).slice(0, 14), STAMP, new Date());
  else date = parseISO(isoText(String(value)));
  return isValid(date) ? date : undefined;
}

/** Writes a date with a date-fns pattern. A value that is no date gives the empty text. */
export function writeDate(value: DateValue, pattern: string): string {
  const date = readDate(value);
  return date ? format(date, pattern) : '';
}

/** "2024-03-05": a day as the services take it, and as the date field holds it. */
export const backEndDate = (value: DateValue) => writeDate(value, 'yyyy-MM-dd');

/** "2024/03/05 00:00:00": a day as the administrator build sends it. */
export const slashedDate = (value: DateValue) => writeDate(value, 'yyyy/MM/dd HH:mm:ss');

/** "2024-03-05 14:07:09": a day and its time as the services take them. */
export const backEndMoment = (value: DateValue) => writeDate(value, 'yyyy-MM-dd HH:mm:ss');

/** Nine months, in milliseconds. A day that is typed without its year must lie so close to now. */
const NEAR = 270 * 24 * 60 * 60 * 1000;

/** Turns further spellings into one that `isoDay` reads. Weekdays and times are left out. */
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
 * Reads a day as people write it, such as "29/12/2026", "29122026", "29 Dec 2026" or "Dec 29, 2026". Gives
 * "2026-12-29", or the empty text for what is no day. The day stands before the month, unless the year comes
 * first. Without a year, it is the day near today, if there is only one, or only one that `isAllowed`.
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
/** The present day. What a template or a `computed` makes of it changes when a new day begins. */
export function today(): string {
  presentDay();
  return dayNow();
}

export const daysAgo = (days: number) => backEndDate(subDays(new Date(), days));

/** The first and the last day of this year plus `fromNow` years, as bounds of a date field. */
export const firstDayOfYear = (fromNow: number) => `${new Date().getFullYear() + fromNow}-01-01`;
export const lastDayOfYear = (fromNow: number) => `${new Date().getFullYear() + fromNow}-12-31`;

/** "2024-03-05 14:07:09": a picked day with the present time. */
export const atThisTime = (day: DateValue) => `${backEndDate(day)} ${writeDate(new Date(), 'HH:mm:ss')}`;

/** The earliest day that may be entered for something that has already happened. */
export const previousTwoDay = () => daysAgo(2);

/** "20240305140709": the present moment, as the stamp of a new record. */
export const convertCurrentDate = () => writeDate(new Date(), STAMP);

let lastStamped = 0;

/** The present moment, but never the same second twice: some records are told apart by their second. */
export function distinctMoment(): Date {
  lastStamped = Math.max(Date.now(), lastStamped + 1000);
  return new Date(lastStamped);
}

/** A stamp that no other record of this run of the app has got. A document is deleted by its stamp. */
export const distinctStamp = () => writeDate(distinctMoment(), STAMP);

const NAMED_MONTH = 'dd-MMM-yyyy';

/** "05-Mar-2024": a day in the administrator build, and in a few places of the field app. */
export const shownDay = (value: DateValue) => writeDate(value, NAMED_MONTH);

/** What a screen shows for a date that can't be read: the text as it came, unless that means "no date". */
const unreadText = (value: DateValue) =>
  value instanceof Date || isAbsent(value) || /^0000/.test(value) ? '' : String(value);

/** "05-03-2024": a day that a service has sent in any spelling. With `month` as 'name', "05-Mar-2024". */
export const dayText = (value: DateValue, month: 'number' | 'name' = 'number') =>
  writeDate(value, month === 'name' ? NAMED_MONTH : 'dd-MM-yyyy') || unreadText(value);

/** "05-03-2024 02:07 PM", or only the day if the value has no time. */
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

/** "14:07:09" gives "2:07PM". Any other text comes back as it is. */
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
