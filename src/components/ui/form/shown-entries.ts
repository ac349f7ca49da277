import { Injectable } from '@angular/core';
import type { FieldState } from '@angular/forms/signals';
import { hasSameContent } from '@services/values/merge';

/** An entry as the user sees it. */
export interface ShownEntry {
  label: string;
  text: string;
}

/** Knows what the fields of a view show. It keeps a field whose tab was left, as the entry stays too. */
@Injectable({ providedIn: 'root' })
export class ShownEntries {
  static readonly isOfEachView = true;

  readonly fields = new Map<Pick<FieldState<unknown>, 'value'>, () => ShownEntry>();

  /** Runs `discard`, and gives the entries that the user loses by it. */
  during(discard: () => unknown): ShownEntry[] {
    const before = [...this.fields].map(([field, shown]) => ({ field, value: field.value(), ...shown() }));
    discard();
    return before.filter(({ field, value }) => !hasSameContent(value, field.value()));
  }
}
