import { type Field, minLength, pattern, type SchemaPath, validate } from '@angular/forms/signals';
import { INVALID_AMOUNT, readAmount } from '@services/values/amounts';
import { numberPattern } from '@services/values/patterns';

/** Allows exactly `length` digits, or an empty text. */
export function digits(path: SchemaPath<string>, length: number, message: string): void {
  minLength(path, length, { message });
  pattern(path, numberPattern, { message });
  atMost(path, length, message);
}

/** Allows an amount or an empty text. It is the rule for an input with `appAmount`. */
export function amount(path: SchemaPath<string>): void {
  validate(path, ({ value }) =>
    readAmount(value()) === undefined ? { kind: 'amount', message: INVALID_AMOUNT } : undefined,
  );
}

/** Like `maxLength`, but the user can type past the limit, and reads that the text is too long. */
export function atMost(path: SchemaPath<string>, length: number, message: string): void {
  validate(path, ({ value }) => (value().length > length ? { kind: 'tooLong', message } : undefined));
}

/** Trims texts before a submit, so that a `required` rule also reports a text of nothing but blanks. */
export function trimControls(...fields: Field<string>[]): void {
  for (const field of fields) field().value.update((text) => text.trim());
}
