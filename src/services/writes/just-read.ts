import { inject } from '@angular/core';
import { OpenViews } from '../feedback/open-views';
import { Changes, LEADS, type Subject } from './changes';

/** Milliseconds in which what a step has read, or left, is taken for what is stored. */
const FRESH = 3000;

/** Leads as a step has just read them, or left them, so that its next write needn't read them once more. */
export class JustRead<Lead extends { SITE_ID?: unknown }> {
  private readonly views = inject(OpenViews);
  private last?: { lead: Lead; at: number; tapped?: number };

  constructor() {
    inject(Changes).followers.add({ about: () => LEADS, takeIn: (left) => this.takeIn(left) });
  }

  /** Each step begins with a read of its own. */
  async of(siteId: Subject, read: () => Promise<Lead>): Promise<Lead> {
    const { last } = this;
    const [at, tapped] = [Date.now(), this.views.stepOn(siteId)?.tapped];
    const isOfStep = tapped && last?.tapped === tapped && String(last.lead.SITE_ID) === String(siteId);
    if (isOfStep && at < last.at + FRESH) return last.lead;
    const lead = await read();
    this.last = { lead, at, tapped };
    return lead;
  }

  /** For a write that goes wherever its lead is by now: an old place would take that back. */
  forget(): void {
    this.last = undefined;
  }

  private takeIn(left: { SITE_ID?: unknown }): void {
    if (this.last && String(left.SITE_ID) === String(this.last.lead.SITE_ID))
      this.last = { ...this.last, lead: { ...this.last.lead, ...left }, at: Date.now() };
  }
}
