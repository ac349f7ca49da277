import { backEndDate } from '../values/dates.ts';
import { type Kind, text } from './reader.ts';

// These kinds have a file of their own because they need the date library. The sign-in reads records too, but
// has to load quickly, without that library.

const plainDay = (value: unknown) => backEndDate(text.read(value)) || (text.read(value) ?? '');

/** A day, with or without a time, that stays in the spelling in which it came. */
export const anyDay: Kind<string> = { ...text, plain: plainDay };

/** As `anyDay`, but a day that can be understood is read as "2024-03-05". */
export const isoDay: Kind<string> = { ...anyDay, read: plainDay };

/**
 * A day, with or without a time, that begins with "2024-03-05". From another spelling only the day is read. A
 * text that is no day counts as missing.
 */
export const day: Kind<string> = {
  read(value) {
    const written = text.read(value) ?? '';
    if (/^(?!0000)\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])/.test(written)) return written;
    // Only a text that looks like a day is read, since a short number would be taken for a year.
    return (/^\s*(?!0000)(\d{8}|\w+\W+\w+\W+\d)/.test(written) && backEndDate(written)) || undefined;
  },
  absent: () => '',
  plain: plainDay,
};
