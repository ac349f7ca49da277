import { computed, type DestroyRef, Injectable, signal } from '@angular/core';

interface Unsent {
  files: readonly File[];
  /** Begins anew with them, and ends when that has ended. */
  again: () => Promise<unknown>;
  /** The form that alone knows of them. They are given up with it. */
  form?: DestroyRef;
}

/**
 * Files that could not be stored or recorded. A photo is often the only one, so it stays until it has gone out. Also
 * knows of those that are on their way.
 */
@Injectable({ providedIn: 'root' })
export class UnsentFiles {
  private readonly batches = signal<readonly Unsent[]>([]);
  private readonly sending = signal<readonly { form?: DestroyRef }[]>([]);

  readonly names = computed(() => this.batches().flatMap(({ files }) => files.map(({ name }) => name)));
  /** What a logout would lose, as a line before its question. */
  readonly warning = computed(() =>
    this.sending().length || this.names().length ? ['Something has not been sent yet, and may be lost.'] : [],
  );

  /** To be told of all work that takes files to the store or records them, and of each step. */
  async during<Result>(work: Promise<Result>, form?: DestroyRef): Promise<Result> {
    const entry = { form };
    this.sending.update((entries) => [...entries, entry]);
    try {
      return await work;
    } finally {
      this.sending.update((entries) => entries.filter((other) => other !== entry));
    }
  }

  keep(batch: Unsent): void {
    if (batch.form?.destroyed) return;
    this.batches.update((batches) => [...batches, batch]);
    batch.form?.onDestroy(() => this.batches.update((batches) => batches.filter((other) => other !== batch)));
  }

  /** Whether a form has files that are on their way, or that have yet to be tried again. */
  isWaitedForBy(form: DestroyRef): boolean {
    return [...this.batches(), ...this.sending()].some((batch) => batch.form === form);
  }

  tryAgain(): void {
    const batches = this.batches();
    this.discard();
    for (const { again, form } of batches) void this.during(again(), form);
  }

  discard(): void {
    this.batches.set([]);
  }

  /** When the user has gone. What was on its way then never ends. */
  startOver(): void {
    this.discard();
    this.sending.set([]);
  }
}
