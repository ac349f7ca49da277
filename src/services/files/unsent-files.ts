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

  /** What is on its way to the store, or being recorded. */
  private readonly sending = signal<readonly Promise<unknown>[]>([]);
  readonly names = computed(() => this.batches().flatMap(({ files }) => files.map(({ name }) => name)));

  /** What a logout would lose, as a line before its question. */
  readonly warning = computed(() =>
    this.sending().length || this.names().length ? ['Some files have not been sent yet, and would be lost.'] : [],
  );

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

  async during(work: Promise<unknown>): Promise<void> {
    this.sending.update((works) => [...works, work]);
    await work;
    this.sending.update((works) => works.filter((other) => other !== work));
  }

  /** After a logout. What was on its way then never ends. */
  startOver(): void {
    this.discard();
    this.sending.set([]);
  }
}
