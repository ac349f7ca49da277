import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';

/** Milliseconds. Whoever fills in a form again within this time goes on where its step stopped. */
const LATELY = 12 * 3_600_000;

/**
 * Milliseconds. A tap so soon after a write was stored means the same entry: the person can't have seen yet
 * that it is stored.
 */
export const UNNOTICED = 300;

/** How far a step of several writes has come. */
export class Progress {
  /** The writes that went through, by name: the entries that were sent, where they matter, and the reply. */
  readonly replies = new Map<string, { entries?: string; reply: unknown }>();

  /** A tap after the moment `until` begins the step anew. */
  constructor(public until = Infinity) {}

  isHalfDone(): boolean {
    return this.replies.size > 0 && Date.now() < this.until;
  }
}

/** Remembers steps of several writes that stopped halfway, as a form without its entry in the history. */
@Injectable({ providedIn: 'root' })
export class HalfDone {
  private readonly http = inject(HttpHelper);
  private readonly steps = new Map<string, Progress>();

  /** How far a step has come, for a try `tapped` at this moment. After `until`, a try begins anew. */
  progressOf(step: string, tapped: number): Progress {
    // The next user has steps of their own.
    const key = `${this.http.currentGeneration} ${step}`;
    const known = this.steps.get(key);
    if (known && tapped <= known.until) return known;
    const begun = new Progress(tapped + LATELY);
    this.steps.set(key, begun);
    return begun;
  }
}
