/** A member of a row. The service writes an absent value as "null", as "", as null, or not at all. */
export type Held = string | number | null | undefined;

export const isAbsent = (value: unknown): value is null | undefined | '' | 'null' =>
  value == null || value === '' || value === 'null';

/** A member as it is shown or searched: "" when it is absent. */
export const textOf = (value: Held): string => (isAbsent(value) ? '' : String(value));

/** Some rows hold the text "undefined" for a member that was never set. */
export const unlessUndefined = (value: Held) => (value === 'undefined' ? '' : (value ?? ''));
