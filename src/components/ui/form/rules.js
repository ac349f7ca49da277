import { minLength, pattern, validate } from '@angular/forms/signals';
import { INVALID_AMOUNT, readAmount } from '@services/values/amounts';
import { numberPattern } from '@services/values/patterns';
/** Exactly so many digits, or nothing. */
export function digits(path, length, message) {
    minLength(path, length, { message });
    pattern(path, numberPattern, { message });
    atMost(path, length, message);
}
/** For an input with `appAmount`. It may be empty. */
export function amount(path) {
    validate(path, ({ value }) => readAmount(value()) === undefined ? { kind: 'amount', message: INVALID_AMOUNT } : undefined);
}
/** Like `maxLength`, but lets the person type past the limit and read why that is too long. */
export function atMost(path, length, message) {
    validate(path, ({ value }) => (value().length > length ? { kind: 'tooLong', message } : undefined));
}
/** Before a submit: a text of blanks becomes empty, so that its `required` rule speaks up. */
export function trimControls(...fields) {
    for (const field of fields)
        field().value.update((text) => text.trim());
}
