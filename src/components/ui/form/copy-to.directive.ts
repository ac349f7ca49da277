import { Directive, input } from '@angular/core';
import type { Field } from '@angular/forms/signals';

/** Writes a copied text into a field, unless the user has changed the last copy there. */
export function renewCopy(field: Field<string>, lastCopy: string, copy: string): void {
  if (field().value() === lastCopy) field().value.set(copy);
}

/** Copies what is typed here into another field, without outer blanks, until the user edits that one. */
@Directive({
  selector: 'input[appCopyTo], textarea[appCopyTo]',
  // Remembers the old text before each input, as it can have changed since the focus. An autofill sends no
  // `beforeinput`, so the text is also remembered at the focus.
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
