import type { Signal } from '@angular/core';

/** Provided by a control whose text can be wrong by itself. `<app-field>` says so at once, whatever the form's rules. */
export abstract class TypedText {
  abstract readonly problem: Signal<string | undefined>;
}
