import { computed, DestroyRef, inject, signal } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { UnsentFiles } from '../../views/unsent-files';
import type { FileComment } from './file-comment';
import { FileComments } from './file-comments';
import { FileSender } from './file-sender';
import { namesOf } from './upload-rules';
import type { PickedFile, UploadSettings } from './upload-settings';

/** One picked file of a form. */
export class EvidenceSlot {
  /** "failed" also stands for a file that the person called off. */
  readonly state = signal<'uploading' | 'failed' | 'stored' | 'recorded'>('uploading');
  /** Empty until the file is stored. */
  serverUrl = '';
  /** Ends with the upload. */
  uploaded?: Promise<void>;

  constructor(
    readonly imgName: string,
    readonly picked: PickedFile,
  ) {}
}

/**
 * The files of a form: each is stored when it is picked, and recorded when the form is saved. Make it where `inject`
 * works, feed it from `<app-upload-button (picked)="evidence.add($event)">` and show it with `<app-evidence-list>`.
 *
 * ```ts
 * if (!(await this.evidence.settled())) return;
 * await this.submit({
 *   checks: [[this.evidence.hasFiles(), 'Please upload…']],
 *   send: async (once) => {
 *     await once('record', () => …);
 *     await this.evidence.record(() => siteFileComment(site, { … }));
 *   },
 * });
 * ```
 */
export class EvidenceSlots {
  private readonly comments = inject(FileComments);
  private readonly loader = inject(Loader);
  private readonly unsent = inject(UnsentFiles);
  private readonly screen = inject(DestroyRef);
  private readonly sender: FileSender;
  private readonly listed = signal<readonly EvidenceSlot[]>([]);

  /** In the order in which they were picked. */
  readonly slots = this.listed.asReadonly();
  /** Whether a file has been stored and is still listed. No other counts as evidence. */
  readonly hasFiles = computed(() =>
    this.slots().some(({ state }) => state() === 'stored' || state() === 'recorded'),
  );

  /** Whether one is listed that the form's record doesn't name yet. */
  readonly hasUnrecorded = computed(() => this.slots().some(({ state }) => state() !== 'recorded'));

  constructor(settings: UploadSettings) {
    this.sender = new FileSender(settings);
  }

  /** Starts the uploads, and gives their slots at once: a form with a row for each file keeps the slot in the row. */
  add(files: readonly PickedFile[]): EvidenceSlot[] {
    const slots = files.map(
      (picked) => new EvidenceSlot(namesOf(picked.file.name, picked.source).fullName, picked),
    );
    this.listed.update((others) => [...others, ...slots]);
    this.upload(slots);
    return slots;
  }

  /** For a file that has failed. */
  tryAgain(slot: EvidenceSlot): void {
    slot.state.set('uploading');
    this.upload([slot]);
  }

  /** Its file no longer counts, and is not recorded. */
  remove(slot: EvidenceSlot): void {
    this.listed.update((slots) => slots.filter((other) => other !== slot));
  }

  /**
   * Waits until no listed file is on its way. Await it before the form's checks, and never under a loader, which
   * would cover an upload's questions. Gives false if one of those that it waited for was not stored: the form
   * then stays, so that it can be tried again.
   */
  async settled(): Promise<boolean> {
    const running = this.slots().filter(({ state }) => state() === 'uploading');
    if (!running.length) return true;
    this.sender.showLoader();
    await Promise.all(running.flatMap(({ uploaded }) => uploaded ?? []));
    return (await this.settled()) && running.every(({ state }) => state() !== 'failed');
  }

  /**
   * Writes a comment for each stored file that has none yet, side by side. Never rejects: what they belong to is saved by
   * then. One that fails is told, and can be tried again from any screen.
   */
  async record(commentOf: (slot: EvidenceSlot) => FileComment): Promise<void> {
    const missing = this.slots().filter(({ state }) => state() === 'stored');
    const writes = missing.map((slot) => {
      slot.state.set('recorded');
      return this.file(slot, commentOf(slot));
    });
    if (writes.length) await this.loader.during(Promise.all(writes));
  }

  private async file(slot: EvidenceSlot, comment: FileComment): Promise<void> {
    try {
      await this.unsent.during(this.comments.record(slot.serverUrl, comment));
    } catch {
      this.unsent.keep({ files: [slot.picked.file], again: () => this.file(slot, comment) });
    }
  }

  private upload(slots: readonly EvidenceSlot[]): void {
    const outcomes = this.sender.send(slots.map(({ picked }) => picked));
    for (const [index, slot] of slots.entries()) {
      const ended = outcomes[index]!.then((sent) => {
        if (!sent || sent === 'failed') return slot.state.set('failed');
        slot.serverUrl = sent.link;
        slot.state.set('stored');
        // One that was removed, or whose form was left, will be in no record.
        if (!this.screen.destroyed && this.slots().includes(slot)) this.sender.tellSuccess(sent);
      });
      slot.uploaded = this.unsent.during(ended);
    }
  }
}
