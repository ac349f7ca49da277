import { inject } from '@angular/core';
import { OpenViews } from '../views/open-views';
import { Changes, LEADS, type Subject } from './changes';

/** Milliseconds in which what a step has read is taken for what is stored. */
const FRESH = 3000;

/**
 * Leads as a step has just read them, so that its next write needn't read them once more. A step is known by its tap, and by
 * the lead as its screen has `seen` it: a step of another screen, which can be on its way too, has another copy.
 */
export class JustRead<Lead extends { SITE_ID?: unknown }> {
  private readonly views = inject(OpenViews);
  private kept: { seen: object; tapped?: number; lead: Lead; at: number }[] = [];

  constructor() {
    inject(Changes).followers.add({ about: () => LEADS, takeIn: (left, sent) => this.takeIn(left, sent) });
  }

  /** A write that is right wherever the lead stands reads `anew`: made from an old copy, it would take the lead back. */
  async of(seen: { SITE_ID?: unknown }, read: () => Promise<Lead>, anew = false): Promise<Lead> {
    const [at, tapped] = [Date.now(), this.views.stepOn(seen.SITE_ID as Subject)?.tapped];
    this.kept = this.kept.filter((one) => at < one.at + FRESH);
    const known = this.kept.find((one) => one.seen === seen && one.tapped === tapped);
    if (known && tapped && !anew) return known.lead;
    const lead = await read();
    this.kept = [{ seen, tapped, lead, at }, ...this.kept];
    return lead;
  }

  /** What was read after the write was `sent` can hold newer work than that, and is read once more. */
  private takeIn(left: { SITE_ID?: unknown }, sent: number): void {
    this.kept = this.kept.flatMap((one) => {
      if (String(one.lead.SITE_ID) !== String(left.SITE_ID)) return one;
      return one.at <= sent ? { ...one, lead: { ...one.lead, ...left } } : [];
    });
  }
}
