import type { Signal } from '@angular/core';

/** Provided by a control that checks its own text. `<app-field>` shows its `problem` at once. */
export abstract class TypedText {
  abstract readonly problem: Signal<string | undefined>;
}
