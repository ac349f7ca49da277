import { backEndDate } from '../values/dates.ts';
import { type Kind, text } from './reader.ts';

// They stand apart from the other kinds, since the date library would come with the first load: the sign-in reads records.

const plainDay = (value: unknown) => backEndDate(text.read(value)) || (text.read(value) ?? '');

/** A day, or a moment, that stays as it came, in whatever spelling. */
export const anyDay: Kind<string> = { ...text, plain: plainDay };

/** The same, but for one that can be read: that is "2024-03-05". */
export const isoDay: Kind<string> = { ...anyDay, read: plainDay };

/** A day, or a moment, that begins with "2024-03-05". Of one in another spelling it is only that; what is no day is none. */
export const day: Kind<string> = {
  read(value) {
    const written = text.read(value) ?? '';
    if (/^(?!0000)\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])/.test(written)) return written;
    // A shorter number would count as a year.
    return (/^\s*(?!0000)(\d{8}|\w+\W+\w+\W+\d)/.test(written) && backEndDate(written)) || undefined;
  },
  absent: () => '',
  plain: plainDay,
};
