import { computed, inject, linkedSignal, type Signal, signal, type WritableSignal } from '@angular/core';
import type { LookupState, Retriable } from '@services/requests/lookup';
import type { LeadInfo } from '@services/records/leads/lead';
import { concerns, isLost, type LeadChange, moves, onLeadStored } from '@services/records/leads/lead-changes';
import { Leads } from '@services/records/leads/leads';
import { isPayment } from '@services/records/payments/payment';

/** By content, since a field can be a whole branch of a form. */
const differ = (one: unknown, other: unknown) => JSON.stringify(one) !== JSON.stringify(other);

/** The lead that a screen was opened for. Create it in the screen's class. */
export class LoadedLead implements Retriable {
  private readonly leads = inject(Leads);
  private readonly asLoaded = signal<LeadInfo | undefined>(undefined);
  private readonly record = linkedSignal(this.asLoaded);
  private readonly failed = signal(false);
  /** How many loads had been started when a move was stored. Only a later one knows of it. */
  private readonly movedAfterLoad = signal<number | undefined>(undefined);
  private loads = 0;

  /** Absent until it is loaded, and after a failed load. */
  readonly lead = this.record.asReadonly();
  readonly loadFailed = this.failed.asReadonly();
  readonly state = computed((): LookupState =>
    this.lead() ? 'answered' : this.failed() ? 'failed' : 'loading',
  );
  /** The lead is lost, or a move was stored since it was loaded. A step from this copy would undo that. */
  readonly hasMoved = computed(() => this.movedAfterLoad() !== undefined || isLost(this.lead() ?? {}));

  constructor(
    private readonly leadId: Signal<string>,
    private readonly dealerCode: Signal<string>,
  ) {
    onLeadStored((change) => {
      const lead = this.lead();
      if (!lead || !concerns(change, lead)) return;
      if (moves(change, lead)) this.movedAfterLoad.set(this.loads);
      // Its form can have been left before the reply, and the next update would send the old amount back.
      else if (isPayment(change)) this.amend(change);
    });
  }

  /** Never rejects. Gives nothing when it failed, or when a later load has overtaken it. */
  async load(): Promise<LeadInfo | undefined> {
    const load = ++this.loads;
    const lead = await this.leads
      .loadLead(this.leadId(), this.dealerCode())
      .catch((failure: unknown) => void console.warn('The lead could not be loaded', failure));
    if (load !== this.loads) return undefined;

    this.asLoaded.set(lead);
    this.failed.set(!lead);
    this.movedAfterLoad.update((moved) => (moved === load ? moved : undefined));
    return lead;
  }

  retry(): Promise<unknown> {
    this.failed.set(false);
    return this.load();
  }

  /** A form's model, which each load fills anew but for unsaved changes to the `kept` fields. */
  model<Model>(
    modelOf: (lead: LeadInfo | undefined) => Model,
    kept: readonly NoInfer<keyof Model>[] = [],
  ): WritableSignal<Model> {
    return linkedSignal<LeadInfo | undefined, Model>({
      source: this.asLoaded,
      computation: (lead, before) => {
        const model = modelOf(lead);
        for (const field of kept) {
          if (before && differ(before.value[field], modelOf(before.source)[field]))
            model[field] = before.value[field];
        }
        return model;
      },
    });
  }

  /** Takes over values that were stored beside the form, and leaves what is typed in it. */
  amend(change: LeadChange): void {
    this.record.update((lead) => lead && { ...lead, ...change });
  }
}
