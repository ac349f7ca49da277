import { computed, DestroyRef, inject, InjectionToken, type Signal, signal } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { concerns, isLost, moves, onLeadStored } from '@services/records/leads/lead-changes';
import type { LeadField } from '@services/records/leads/lead-form';
import type { LeadUpdateRequest } from '@services/records/leads/lead-update';
import { Leads, type StepRules } from '@services/records/leads/leads';
import type { LookupState, Retriable } from '@services/requests/lookup';
import { hasSameContent } from '@services/values/merge';
import { OpenView } from '@services/views/open-view';
import { ShownEntries, type ShownEntry } from '../ui/form/shown-entries';
import { Draft, type Snapshot, TYPED_SINCE, type Typed } from './draft';

/** A made-up lead for a screen that is drawn ahead, out of sight, as in `app/rehearsal.ts`. */
export const SAMPLE_LEAD = new InjectionToken<LeadInfo>('sample lead');

/**
 * The lead that a screen was opened for, read again after each write about it. Detail screens of a stage use
 * `LeadDetail` instead. Create it in the screen's class:
 * `new LoadedLead(this.leadId, this.dealerCode)`.
 */
export class LoadedLead implements Retriable {
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);
  private readonly shown = inject(ShownEntries);
  private readonly life = inject(DestroyRef);
  private readonly record = signal(inject(SAMPLE_LEAD, { optional: true }) ?? undefined);
  private readonly failed = signal(false);
  private readonly moveStored = signal(false);
  private readonly hasLeft = signal(false);
  private readonly drafts = signal<readonly Draft<unknown, unknown>[]>([]);
  private reading?: Promise<LeadInfo | undefined>;
  private isFollowing = false;

  /** The lead; `undefined` until it is loaded, and after a failed load. */
  readonly lead = this.record.asReadonly();
  readonly loadFailed = this.failed.asReadonly();
  readonly state = computed((): LookupState =>
    this.lead() ? 'answered' : this.failed() ? 'failed' : 'loading',
  );
  /** Whether the lead is lost, or was moved since it was loaded. The screen then takes no further step. */
  readonly hasMoved = computed(() => this.moveStored() || isLost(this.lead() ?? {}));

  /** `readAgain` runs after each write about the lead, for a screen that then reads more than the lead. */
  constructor(
    private readonly leadId: Signal<string>,
    private readonly dealerCode: Signal<string>,
    readAgain: () => unknown = () => this.load(),
  ) {
    const view = inject(OpenView);
    view.setSite(() => this.lead() ?? { SITE_ID: leadId() });
    view.setHasMoved(this.hasMoved);
    onLeadStored((change) => {
      const lead = this.lead();
      if (!lead || !concerns(change, lead) || !moves(change, lead)) return;
      this.moveStored.set(true);
      this.hasLeft.set(
        isLost(change) || (!!change.CURRENT_STAGE && change.CURRENT_STAGE !== lead.CURRENT_STAGE),
      );
    });
    // A lead that has left its stage isn't read again: nothing more can be done here, and mostly the screen
    // is about to close.
    followWrites(leadId, () => {
      if (this.hasLeft()) return;
      this.isFollowing = true;
      readAgain();
    });
  }

  /**
   * Like `hasMoved`, for a screen that works only on these stages. It is also true if the lead was in another
   * stage when it was read.
   */
  hasMovedFrom(stages: readonly Stage[]): boolean {
    const lead = this.lead();
    return !!lead && (this.hasMoved() || !stages.includes(lead.CURRENT_STAGE));
  }

  /** Reads the lead, and gives `undefined` if that fails. Several calls at once share one read. */
  load(): Promise<LeadInfo | undefined> {
    this.reading ??= this.read().finally(() => (this.reading = undefined));
    return this.reading;
  }

  /** Like `load`, but rejects if the lead can't be loaded, for callers that need it. */
  async require(): Promise<LeadInfo> {
    const lead = await this.load();
    if (!lead) throw new Error('The lead could not be loaded');
    return lead;
  }

  retry(): Promise<unknown> {
    this.failed.set(false);
    return this.load();
  }

  /**
   * Holds the entries of a form for this lead, or for another record that is `stored` about it. Back asks
   * before it drops unsaved entries, unless `isLocked` says that they can't be saved any more.
   */
  draft<Entries, Stored = LeadInfo>(
    form: LeadField<Entries, string, Stored>,
    {
      name,
      isLocked = this.hasMoved,
      stored = this.lead as Signal<unknown> as Signal<Stored | undefined>,
    }: { name?: string; isLocked?: () => boolean; stored?: Signal<Stored | undefined> } = {},
  ): Draft<Entries, Stored> {
    const draft = new Draft(form, stored);
    const isUnsaved = () => !!this.lead() && !isLocked() && draft.hasChanged();
    askBeforeLeaving(isUnsaved, { name, draft, discard: () => draft.discard() });
    this.drafts.update((drafts) => [...drafts, draft]);
    return draft;
  }

  /** Drops all unsaved entries, and gives them back so that the screen can still show them. */
  discardEntries(): ShownEntry[] {
    return this.shown.during(() => this.drafts().forEach((draft) => draft.discard()));
  }

  /**
   * Like `Leads.step`, for the lead as it is shown here:
   * `detail.step((lead, typed) => siteVisitUpdate(lead, typed(visit)))`.
   */
  async step(
    updateOf: (lead: LeadInfo, typed: Typed) => LeadUpdateRequest,
    rules?: StepRules,
  ): Promise<LeadInfo> {
    const seen = this.lead();
    if (!seen) throw new Error('A lead must be loaded before it is updated');
    const drafts = this.drafts();
    // Keeps the entries as they are now, because the user may go on typing during the step.
    const held = new Map<unknown, Snapshot<unknown>>(drafts.map((draft) => [draft, draft.held()]));
    const typedOn =
      (lead: LeadInfo): Typed =>
      <Entries>(draft: Draft<Entries>) =>
        draft.mergedWith(lead, held.get(draft) as Snapshot<Entries>);
    const stored = await this.leads.step(seen, (lead) => updateOf(lead, typedOn(lead)), rules);
    const isTypedOn = drafts.some((draft) => !hasSameContent(draft.entries(), held.get(draft)?.typed));
    for (const draft of drafts) draft.afterStep(stored);
    if (isTypedOn && !this.life.destroyed && drafts.some((draft) => draft.hasChanged()))
      this.toasts.showToast(TYPED_SINCE);
    return stored;
  }

  private async read(): Promise<LeadInfo | undefined> {
    const { isFollowing } = this;
    this.isFollowing = false;
    const lead = await this.leads
      .loadLead(this.leadId(), this.dealerCode())
      .catch((failure: unknown) => void console.warn('The lead could not be loaded', failure));
    // A failed read after a write leaves the old lead: each step reads the lead again anyway.
    if (!lead && isFollowing && this.record()) return undefined;
    this.record.set(lead);
    this.failed.set(!lead);
    this.moveStored.set(false);
    this.hasLeft.set(false);
    return lead;
  }
}
