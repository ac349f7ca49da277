import { Directive, input } from '@angular/core';
import type { Field } from '@angular/forms/signals';

/** What a person types here also goes, trimmed, into another field, in place of whatever stood there. */
@Directive({
  selector: 'input[appCopyTo], textarea[appCopyTo]',
  host: { '(input)': 'copy($event)' },
})
export class CopyToDirective {
  readonly appCopyTo = input.required<Field<string>>();

  protected copy({ target }: Event): void {
    const field = this.appCopyTo();
    field().value.set((target as HTMLInputElement).value.trim());
  }
}
