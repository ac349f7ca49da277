import { computed, type DestroyRef, Injectable, signal } from '@angular/core';

type Named = Pick<File, 'name'>;

interface Files {
  files: readonly Named[];
  /** The form that alone knows of them. They are given up with it. */
  form?: DestroyRef;
}

interface Unsent extends Files {
  /** Begins anew with those that are left, and ends when that has ended. */
  again(left: readonly Named[]): Promise<unknown>;
}

/**
 * Files that could not be stored or recorded. A photo is often the only one, so it stays until it has gone out. Also
 * knows of those that are on their way.
 */
@Injectable({ providedIn: 'root' })
export class UnsentFiles {
  private readonly batches = signal<readonly Unsent[]>([]);
  private readonly sending = signal<readonly Files[]>([]);
  private readonly links = new WeakMap<Named, string>();
  /** Of each link that this device has made, whether a record names it. */
  private readonly recorded = new Map<string, boolean>();

  readonly names = computed(() => this.batches().flatMap(({ files }) => files.map(({ name }) => name)));
  /** What a logout would lose, as a line before its question. */
  readonly warning = computed(() =>
    this.sending().length || this.names().length ? ['Something has not been sent yet, and may be lost.'] : [],
  );

  /** To be told of all work that takes files to the store or records them, and of each step. */
  async during<Result>(work: Promise<Result>, of: Files = { files: [] }): Promise<Result> {
    const entry = { ...of };
    this.sending.update((entries) => [...entries, entry]);
    try {
      return await work;
    } finally {
      this.sending.update((entries) => entries.filter((other) => other !== entry));
    }
  }

  keep(batch: Unsent): void {
    const { form } = batch;
    if (form?.destroyed) return;
    this.batches.update((batches) => [...batches, ...this.leftOf(batch)]);
    form?.onDestroy(() => this.batches.update((batches) => batches.filter((other) => other.form !== form)));
  }

  /** To be told where a file has arrived in the store. It may still have to be recorded. */
  inStore<Stored extends Named>(file: Stored, link: string): Stored {
    this.links.set(file, link);
    if (!this.recorded.has(link)) this.recorded.set(link, false);
    return file;
  }

  /** To be told of each record that is read: the reply to the write of one may have been lost, and its files been kept. */
  areRecorded(links: readonly string[]): void {
    for (const link of links) if (this.recorded.has(link)) this.recorded.set(link, true);
    if (this.batches().length) this.batches.update((batches) => batches.flatMap((one) => this.leftOf(one)));
  }

  /** A form's files that are on their way, or that have yet to be tried again, by their names. */
  awaitedBy(form: DestroyRef): string[] {
    const batches = [...this.batches(), ...this.sending()].filter((batch) => batch.form === form);
    return [...new Set(batches.flatMap(({ files }) => files.map(({ name }) => name)))];
  }

  tryAgain(): void {
    const batches = this.batches();
    this.discard();
    for (const batch of batches) void this.during(batch.again(batch.files));
  }

  discard(): void {
    this.batches.set([]);
  }

  /** When the user has gone. What was on its way then never ends. */
  startOver(): void {
    this.discard();
    this.sending.set([]);
  }

  private leftOf(batch: Unsent): Unsent[] {
    const files = batch.files.filter((file) => !this.recorded.get(this.links.get(file) ?? ''));
    return files.length ? [{ ...batch, files }] : [];
  }
}
