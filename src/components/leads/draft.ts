import { computed, linkedSignal, type Signal, untracked, type WritableSignal } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import type { LeadField } from '@services/records/leads/lead-form';

/** The toast after a step during which the user went on typing. */
export const TYPED_SINCE = 'What you have typed since is not saved yet.';

/** What a form holds at one moment, and what it held before anybody typed. */
export interface Snapshot<Entries> {
  typed: Entries;
  start: Entries;
}

/** Gives a step the entries of a draft, as they were when the step began. */
export type Typed = <Entries>(draft: Draft<Entries>) => Entries;

/**
 * What the user types into a form for a lead, or for another record. Typed entries stay when the record is
 * loaded again, and all others take its new values. Get it from the `LeadDetail` or `LoadedLead` of the
 * screen, and give its `entries` to `form()`.
 */
export class Draft<Entries, Stored = LeadInfo> {
  /** What the form held before anybody typed. */
  private readonly start: WritableSignal<Entries>;
  readonly entries: WritableSignal<Entries>;
  readonly hasChanged: Signal<boolean>;
  /** What steps have sent since the record was read. It may be stored, even if no answer came. */
  private sent?: Entries;

  constructor(
    private readonly form: LeadField<Entries, string, Stored>,
    stored: Signal<Stored | undefined>,
  ) {
    this.start = linkedSignal(() => form.read(stored()));
    this.entries = linkedSignal<Entries, Entries>({
      source: this.start,
      computation: (now, before) => {
        if (!before) return now;
        const entries = this.merge({ typed: before.value, start: before.source }, now);
        this.sent = undefined;
        return entries;
      },
    });
    this.hasChanged = computed(() => !form.same(this.entries(), this.start()));
  }

  /** The entries that a step sends: those that were typed, and all others as they are `stored` by then. */
  mergedWith(stored: Stored | undefined, held = this.held()): Entries {
    const entries = this.merge(
      held,
      untracked(() => this.form.read(stored)),
    );
    this.sent = this.form.merge(held.typed, held.start, this.sent ?? held.start);
    return entries;
  }

  /** Keeps the entries as they are now, for a step during which the user may go on typing. */
  held(): Snapshot<Entries> {
    return untracked(() => ({ typed: this.entries(), start: this.start() }));
  }

  /**
   * Call it after a step, with the record as it is stored `now`. Entries that the step has saved are no
   * longer unsaved, and follow the record again.
   */
  afterStep(now: object): void {
    this.start.update((start) => this.form.startAfter(this.entries(), start, now));
    untracked(this.entries);
  }

  discard(): void {
    this.sent = undefined;
    this.entries.set(untracked(this.start));
  }

  /**
   * An entry counts as typed if it differs from the start, or from what was sent. What was sent may be
   * stored, and the user may have typed the old value again since.
   */
  private merge({ typed, start }: Snapshot<Entries>, now: Entries): Entries {
    const sinceSent = this.sent ? this.form.merge(typed, this.sent, now) : now;
    return this.form.merge(typed, start, sinceSent);
  }
}
