import { computed, type DestroyRef, Injectable, signal } from '@angular/core';

type Named = Pick<File, 'name'>;

interface Files {
  files: readonly Named[];
  /** The form whose record names these files. They are given up when it is closed. */
  form?: DestroyRef;
}

interface Unsent extends Files {
  /** Uploads the files that are left once more, and resolves when that has ended. */
  again(left: readonly Named[]): Promise<unknown>;
}

/**
 * Keeps the files that could not be uploaded or recorded, so that the user can try again: a photo often
 * exists only once. Also knows which files are being sent.
 */
@Injectable({ providedIn: 'root' })
export class UnsentFiles {
  private readonly batches = signal<readonly Unsent[]>([]);
  private readonly sending = signal<readonly Files[]>([]);
  private readonly links = new WeakMap<Named, string>();
  /** Whether a record names a file, by the link that this device got when it uploaded the file. */
  private readonly recorded = new Map<string, boolean>();

  readonly names = computed(() => this.batches().flatMap(({ files }) => files.map(({ name }) => name)));
  /** Says what a logout would lose, in a line that stands before its question. */
  readonly warning = computed(() =>
    this.sending().length || this.names().length ? ['Something has not been sent yet, and may be lost.'] : [],
  );

  /**
   * Notes work until it has ended, so that a logout warns of it. Call it for all work that uploads or records
   * files, and for each step.
   */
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

  /** Notes the link of a file that has arrived in the store. The file may still have to be recorded. */
  inStore<Stored extends Named>(file: Stored, link: string): Stored {
    this.links.set(file, link);
    if (!this.recorded.has(link)) this.recorded.set(link, false);
    return file;
  }

  /**
   * Forgets files that a record names. Call it with the links of each record that is read: a file is also
   * kept when only the reply to the write of its record was lost.
   */
  areRecorded(links: readonly string[]): void {
    for (const link of links) if (this.recorded.has(link)) this.recorded.set(link, true);
    if (this.batches().length) this.batches.update((batches) => batches.flatMap((one) => this.leftOf(one)));
  }

  /** The names of a form's files that are being sent, or that the user still has to try again. */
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

  /** Forgets all files after a logout: what was being sent then never ends. */
  startOver(): void {
    this.discard();
    this.sending.set([]);
  }

  private leftOf(batch: Unsent): Unsent[] {
    const files = batch.files.filter((file) => !this.recorded.get(this.links.get(file) ?? ''));
    return files.length ? [{ ...batch, files }] : [];
  }
}
