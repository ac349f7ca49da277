import { computed, type DestroyRef, Injectable, signal } from '@angular/core';

interface Unsent {
  files: readonly File[];
  /** Begins anew with them. */
  again: () => unknown;
  /** The form that alone knows of them. They are given up with it. */
  form?: DestroyRef;
}

/** Files that could not be stored or recorded. A photo is often the only one, so it stays until it has gone out. */
@Injectable({ providedIn: 'root' })
export class UnsentFiles {
  private readonly batches = signal<readonly Unsent[]>([]);

  readonly names = computed(() => this.batches().flatMap(({ files }) => files.map(({ name }) => name)));

  keep(batch: Unsent): void {
    if (batch.form?.destroyed) return;
    this.batches.update((batches) => [...batches, batch]);
    batch.form?.onDestroy(() => this.batches.update((batches) => batches.filter((other) => other !== batch)));
  }

  isWaitedForBy(form: DestroyRef): boolean {
    return this.batches().some((batch) => batch.form === form);
  }

  tryAgain(): void {
    const batches = this.batches();
    this.discard();
    for (const { again } of batches) again();
  }

  discard(): void {
    this.batches.set([]);
  }
}
