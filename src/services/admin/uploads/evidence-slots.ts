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
  /** A file that the user has decided not to send is "failed" too. */
  readonly state = signal<'uploading' | 'failed' | 'stored' | 'recorded'>('uploading');
  /** Empty until the file is stored. */
  serverUrl = '';
  /** Resolves when the upload has ended, even if it has failed. */
  uploaded?: Promise<void>;

  constructor(
    readonly imgName: string,
    readonly picked: PickedFile,
  ) {}
}

/**
 * The files of a form. Each is uploaded when it is picked, and recorded when the form is saved. Create it
 * where `inject` works, fill it by `<app-upload-button (picked)="evidence.add($event)">` and show it with
 * `<app-evidence-list>`.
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
  /** Whether at least one listed file is in the store. Only such a file counts as evidence. */
  readonly hasFiles = computed(() =>
    this.slots().some(({ state }) => state() === 'stored' || state() === 'recorded'),
  );

  /** Whether a listed file is not recorded yet. */
  readonly hasUnrecorded = computed(() => this.slots().some(({ state }) => state() !== 'recorded'));

  constructor(settings: UploadSettings) {
    this.sender = new FileSender(settings);
  }

  /** Starts the uploads, and gives their slots at once, for a form that shows each file in its own row. */
  add(files: readonly PickedFile[]): EvidenceSlot[] {
    const slots = files.map(
      (picked) => new EvidenceSlot(namesOf(picked.file.name, picked.source).fullName, picked),
    );
    this.listed.update((others) => [...others, ...slots]);
    this.upload(slots);
    return slots;
  }

  /** Uploads a file again that has failed. */
  tryAgain(slot: EvidenceSlot): void {
    slot.state.set('uploading');
    this.upload([slot]);
  }

  /** Takes a file off the list. It no longer counts as evidence, and won't be recorded. */
  remove(slot: EvidenceSlot): void {
    this.listed.update((slots) => slots.filter((other) => other !== slot));
  }

  /**
   * Waits until no upload is running. Await it before the form's checks, and never under a loader, which
   * would cover the questions of an upload. Gives false if one of the uploads has failed: the form then stays
   * open, so that the user can try again.
   */
  async settled(): Promise<boolean> {
    const running = this.slots().filter(({ state }) => state() === 'uploading');
    if (!running.length) return true;
    this.sender.showLoader();
    await Promise.all(running.flatMap(({ uploaded }) => uploaded ?? []));
    return (await this.settled()) && running.every(({ state }) => state() !== 'failed');
  }

  /**
   * Records each uploaded file in a comment of its own. Call it once the form itself is stored, since it
   * never rejects: the user is told of a comment that fails, and can try it again from any screen.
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
        // A file that was removed, or whose form was left, won't be recorded. So there is no success to tell.
        if (!this.screen.destroyed && this.slots().includes(slot)) this.sender.tellSuccess(sent);
      });
      slot.uploaded = this.unsent.during(ended);
    }
  }
}
