import { backEndDate } from '../values/dates.ts';
import { type Kind, text } from './reader.ts';

// They stand apart from the other kinds, since the date library would come with the first load: the sign-in reads records.

const plainDay = (value: unknown) => backEndDate(text.read(value)) || (text.read(value) ?? '');

/** A day, or a moment, that stays as it came, in whatever spelling. */
export const anyDay: Kind<string> = { ...text, plain: plainDay };

/** The same, but for one that can be read: that is "2024-03-05". */
export const isoDay: Kind<string> = { ...anyDay, read: plainDay };

/** A day, or a moment, in one of the forms that `readDate` reads. What begins otherwise is none. */
export const day: Kind<string> = {
  read: (value) =>
    text.read(value)?.match(/^(?!0000)\d{4}([-/]?)(0[1-9]|1[0-2])\1(0[1-9]|[12]\d|3[01])/)?.input,
  absent: () => '',
  plain: plainDay,
};
