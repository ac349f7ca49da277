import { type Field, type SchemaPath, validate } from '@angular/forms/signals';

/** Like `maxLength`, but lets the person type past the limit and read why that is too long. */
export function atMost(path: SchemaPath<string>, length: number, message: string): void {
  validate(path, ({ value }) => (value().length > length ? { kind: 'tooLong', message } : undefined));
}

/** Before a submit: a text of blanks becomes empty, so that its `required` rule speaks up. */
export function trimControls(...fields: Field<string>[]): void {
  for (const field of fields) field().value.update((text) => text.trim());
}
