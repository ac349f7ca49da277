import { computed, linkedSignal, type Signal, untracked, type WritableSignal } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import type { LeadField } from '@services/records/leads/lead-form';

interface Held<Entries> {
  typed: Entries;
  start: Entries;
}

/**
 * What somebody types into a form over a lead. It outlasts every load of the lead, and what nobody has touched follows
 * the lead. Get it from the `LeadDetail` or `LoadedLead` of the screen, and give its `entries` to `form()`.
 */
export class Draft<Entries> {
  /** What the form held before anybody typed. */
  private readonly start: WritableSignal<Entries>;
  readonly entries: WritableSignal<Entries>;
  readonly hasChanged: Signal<boolean>;
  /** What the form held when a step began, while that makes its update. */
  private begun?: Held<Entries>;
  /** What steps have carried since the lead was read. It may be stored, although no answer came. */
  private sent?: Entries;

  constructor(
    private readonly form: LeadField<Entries, string>,
    lead: Signal<LeadInfo | undefined>,
  ) {
    this.start = linkedSignal(() => form.read(lead()));
    this.entries = linkedSignal<Entries, Entries>({
      source: this.start,
      computation: (now, before) => {
        if (!before) return now;
        const entries = this.merge(before.value, before.source, now);
        this.sent = undefined;
        return entries;
      },
    });
    this.hasChanged = computed(() => !form.same(this.entries(), this.start()));
  }

  /** What a step sends: what was typed, and for the rest what the lead holds by then. */
  onto(lead: LeadInfo): Entries {
    return this.over(untracked(() => this.form.read(lead)));
  }

  /** For a step that else sends the lead's own values: those that somebody has changed here, if any. */
  changes(lead: LeadInfo): object {
    return this.hasChanged() || this.sent ? this.form.send(this.onto(lead)) : {};
  }

  /** As `onto`, for entries that are read from elsewhere. */
  over(now: Entries): Entries {
    const { typed, start } = this.begun ?? this.held();
    const entries = this.merge(typed, start, now);
    this.sent = this.form.merge(typed, start, this.sent ?? start);
    return entries;
  }

  /** What was sent and then typed back to the `start` counts as typed too. */
  private merge(typed: Entries, start: Entries, now: Entries): Entries {
    return this.form.merge(typed, start, this.form.merge(typed, this.sent ?? start, now));
  }

  /** Has a step send what the form holds now, though people may type on before its update is made. */
  asNow<Made>(make: (lead: LeadInfo) => Made): (lead: LeadInfo) => Made {
    const held = this.held();
    return (lead) => {
      this.begun = held;
      try {
        return make(lead);
      } finally {
        this.begun = undefined;
      }
    };
  }

  private held(): Held<Entries> {
    return untracked(() => ({ typed: this.entries(), start: this.start() }));
  }

  /** A step was stored. What it carried of the form is unsaved no more, and follows the lead again. */
  stored(lead: LeadInfo): void {
    this.start.update((start) => this.form.settle(this.entries(), start, lead));
    untracked(this.entries);
  }

  discard(): void {
    this.sent = undefined;
    this.entries.set(untracked(this.start));
  }
}
