import { signal, type WritableSignal } from '@angular/core';
import { EMPTY_LINE, isEdited, lineProblem, type LineValues } from '@services/admin/misc-orders/order-lines';
import { mergeEntries } from '@services/values/merge';
import type { Check } from '@services/writes/submitter';

/** One product of a misc order, on its card. */
export class OrderLine {
  readonly values: WritableSignal<LineValues>;
  readonly productHidden = signal(true);
  readonly editProduct = signal(false);

  /** Only a correction has `loaded` values. */
  constructor(readonly loaded?: LineValues) {
    this.values = signal(loaded ?? EMPTY_LINE);
  }

  /** Takes over what the user has typed into the same line before it was loaded again. */
  takeOver({ values, loaded, productHidden, editProduct }: OrderLine): void {
    this.values.update((now) => mergeEntries(values(), loaded ?? EMPTY_LINE, now));
    this.productHidden.set(productHidden());
    this.editProduct.set(editProduct());
  }
}

/** The lines of a misc order that is being raised or corrected. Each is shown by an `<app-order-line>`. */
export class LineEditor<Line extends OrderLine = OrderLine> {
  readonly lines = signal<readonly Line[]>([]);

  /** Whether somebody has typed into a line. */
  hasEntries(): boolean {
    return this.lines().some(({ values, loaded = EMPTY_LINE }) => isEdited(values(), loaded));
  }

  problemOf({ values, loaded }: OrderLine, position = 0): string | undefined {
    return lineProblem(values(), position + 1, loaded);
  }

  /** Unfolds the lines that fail, so that the user sees what a refusal is about. */
  unfoldProblems(): void {
    for (const [position, line] of this.lines().entries())
      if (this.problemOf(line, position)) line.productHidden.set(false);
  }

  /** The checks of all lines. If several lines fail, the user reads the message of the last. */
  checks(): Check[] {
    const problem = this.lines()
      .map((line, position) => this.problemOf(line, position))
      .findLast(Boolean);
    return [
      [this.lines().length > 0, 'Please add atleast one product !!'],
      [!problem, problem ?? ''],
    ];
  }
}
