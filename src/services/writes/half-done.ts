import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';

/** Milliseconds in which somebody who has left a form too early may fill it in again. */
const LATELY = 12 * 3_600_000;

/** Milliseconds. Whoever taps so soon after something was stored hasn't noticed that yet, and means the same once more. */
export const UNNOTICED = 300;

/** How far a step of several writes has come. */
export class Progress {
  /** By the names of those that went through: what was sent, where that matters, and what came back. */
  readonly replies = new Map<string, { entries?: string; reply: unknown }>();

  /** A tap after the moment `until` begins the step anew. */
  constructor(public until = Infinity) {}

  isHalfDone(): boolean {
    return this.replies.size > 0 && Date.now() < this.until;
  }
}

/** Remembers steps of several writes that have stopped halfway, such as a form that lacks its entry in the site's history. */
@Injectable({ providedIn: 'root' })
export class HalfDone {
  private readonly http = inject(HttpHelper);
  private readonly steps = new Map<string, Progress>();

  /** For a try that was `tapped` then. */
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
