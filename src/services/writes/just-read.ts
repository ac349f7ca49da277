import { inject } from '@angular/core';
import { OpenViews } from '../views/open-views';
import { Changes, LEADS, type Subject } from './changes';

/** Milliseconds for which a lead that a step has read counts as up to date. */
const FRESH = 3000;

/**
 * Keeps the leads that a step has just read, so that its next write needn't read them again. A step is known
 * by the moment of its tap and by its screen's own copy of the lead (`seen`), since a step of another screen
 * can be on its way too.
 */
export class JustRead<Lead extends { SITE_ID?: unknown }> {
  private readonly views = inject(OpenViews);
  private kept: { seen: object; tapped?: number; lead: Lead; at: number }[] = [];

  constructor() {
    inject(Changes).followers.add({
      about: () => LEADS,
      takeIn: (outcome, sent) => this.takeIn(outcome, sent),
    });
  }

  /**
   * Gives the lead as it is stored. `anew` reads it in any case, for a write that is allowed at every stage:
   * made from an old copy, it would take the lead back to its old stage.
   */
  async of(seen: { SITE_ID?: unknown }, read: () => Promise<Lead>, anew = false): Promise<Lead> {
    const [at, tapped] = [Date.now(), this.views.stepOn(seen.SITE_ID as Subject)?.tapped];
    this.kept = this.kept.filter((one) => at < one.at + FRESH);
    const known = this.kept.find((one) => one.seen === seen && one.tapped === tapped);
    if (known && tapped && !anew) return known.lead;
    const lead = await read();
    this.kept = [{ seen, tapped, lead, at }, ...this.kept];
    return lead;
  }

  /**
   * Adds what a write has stored to the leads that are kept. A lead that was read after the write was `sent`
   * can hold newer work, so it is dropped, and read again.
   */
  private takeIn(outcome: { SITE_ID?: unknown }, sent: number): void {
    this.kept = this.kept.flatMap((one) => {
      if (String(one.lead.SITE_ID) !== String(outcome.SITE_ID)) return one;
      return one.at <= sent ? { ...one, lead: { ...one.lead, ...outcome } } : [];
    });
  }
}
