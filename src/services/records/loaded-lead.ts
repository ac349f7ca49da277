import { inject, type Signal, signal } from '@angular/core';
import type { LeadInfo } from './lead';
import { Leads } from './leads';

/** The lead that a screen was opened for. Create it in the screen's class. */
export class LoadedLead {
  private readonly leads = inject(Leads);
  private readonly record = signal<LeadInfo | undefined>(undefined);
  private readonly failed = signal(false);
  private loads = 0;

  /** Absent until it is loaded, and after a failed load. */
  readonly lead = this.record.asReadonly();
  readonly loadFailed = this.failed.asReadonly();

  constructor(
    private readonly leadId: Signal<string>,
    private readonly dealerCode: Signal<string>,
  ) {}

  /** Never rejects. Gives nothing when it failed, or when a later load has overtaken it. */
  async load(): Promise<LeadInfo | undefined> {
    const load = ++this.loads;
    const lead = await this.leads
      .loadLead(this.leadId(), this.dealerCode())
      .catch((failure: unknown) => void console.warn('The lead could not be loaded', failure));
    if (load !== this.loads) return undefined;

    this.record.set(lead);
    this.failed.set(!lead);
    return lead;
  }
}
