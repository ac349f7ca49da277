import { Injectable } from '@angular/core';
import type { FieldState } from '@angular/forms/signals';
import { hasSameContent } from '@services/values/merge';

/** An entry as the person sees it. */
export interface ShownEntry {
  label: string;
  text: string;
}

/** What the fields of a view show. A field stays known when its tab is left, as its entry stays too. */
@Injectable({ providedIn: 'root' })
export class ShownEntries {
  static readonly isOfEachView = true;

  readonly fields = new Map<Pick<FieldState<unknown>, 'value'>, () => ShownEntry>();

  /** Gives what the person loses by it. */
  during(discard: () => unknown): ShownEntry[] {
    const before = [...this.fields].map(([field, shown]) => ({ field, value: field.value(), ...shown() }));
    discard();
    return before.filter(({ field, value }) => !hasSameContent(value, field.value()));
  }
}
