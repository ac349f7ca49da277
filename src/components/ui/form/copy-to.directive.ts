import { Directive, input } from '@angular/core';
import type { Field } from '@angular/forms/signals';

/** Gives a field the text that is copied into it, unless somebody has changed the last copy. */
export function renewCopy(field: Field<string>, lastCopy: string, copy: string): void {
  if (field().value() === lastCopy) field().value.set(copy);
}

/** What a person types here also goes, trimmed, into another field, until somebody has edited that. */
@Directive({
  selector: 'input[appCopyTo], textarea[appCopyTo]',
  // What stands there can have come after the focus. An autofill tells only of that.
  host: {
    '(focus)': 'remember($event)',
    '(beforeinput)': 'remember($event)',
    '(input)': 'copy($event)',
  },
})
export class CopyToDirective {
  readonly appCopyTo = input.required<Field<string>>();

  private lastCopy = '';

  protected remember({ target }: Event): void {
    this.lastCopy = (target as HTMLInputElement).value.trim();
  }

  protected copy(event: Event): void {
    const { lastCopy } = this;
    this.remember(event);
    renewCopy(this.appCopyTo(), lastCopy, this.lastCopy);
  }
}
