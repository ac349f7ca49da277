import { computed, linkedSignal, type Signal, untracked, type WritableSignal } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import type { LeadField } from '@services/records/leads/lead-form';

/** Said once a step is stored during which people have typed on. */
export const TYPED_SINCE = 'What you have typed since is not saved yet.';

/** What a form holds at one moment. */
export interface Snapshot<Entries> {
  typed: Entries;
  start: Entries;
}

/** Gives what a step sends of a draft, as that was when the step began. */
export type Typed = <Entries>(draft: Draft<Entries>) => Entries;

/**
 * What somebody types into a form over a lead, or over another record. It outlasts every load of the record, and what
 * nobody has touched follows that. Get it from the `LeadDetail` or `LoadedLead` of the screen, and give its `entries` to
 * `form()`.
 */
export class Draft<Entries, Stored = LeadInfo> {
  /** What the form held before anybody typed. */
  private readonly start: WritableSignal<Entries>;
  readonly entries: WritableSignal<Entries>;
  readonly hasChanged: Signal<boolean>;
  /** What steps have sent since the record was read. It may be stored, although no answer came. */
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

  /** What a step sends: what was typed, and for the rest what is `stored` by then. */
  mergedWith(stored: Stored | undefined, held = this.held()): Entries {
    const entries = this.merge(
      held,
      untracked(() => this.form.read(stored)),
    );
    this.sent = this.form.merge(held.typed, held.start, this.sent ?? held.start);
    return entries;
  }

  /** For a step during which people may type on. */
  held(): Snapshot<Entries> {
    return untracked(() => ({ typed: this.entries(), start: this.start() }));
  }

  /** A step has left this. What it carried of the form is unsaved no more, and follows the record again. */
  stored(left: object): void {
    this.start.update((start) => this.form.startAfter(this.entries(), start, left));
    untracked(this.entries);
  }

  discard(): void {
    this.sent = undefined;
    this.entries.set(untracked(this.start));
  }

  /** Typed is what differs from the start, or from what was sent: that may be stored, and have been typed back since. */
  private merge({ typed, start }: Snapshot<Entries>, now: Entries): Entries {
    const sinceSent = this.sent ? this.form.merge(typed, this.sent, now) : now;
    return this.form.merge(typed, start, sinceSent);
  }
}
