import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';

/** Milliseconds in which somebody who has left a form too early may fill it in again. */
const LATELY = 12 * 3_600_000;

/** Milliseconds in which nobody has taken in yet that something is stored. */
export const UNNOTICED = 300;

/** By the names of a step's writes: what was sent, where that matters, and what came back. */
export type Replies = Map<string, { entries?: string; reply: unknown }>;

/** Remembers steps of several writes that have stopped halfway, such as a form that lacks its entry in the site's history. */
@Injectable({ providedIn: 'root' })
export class HalfDone {
  private readonly http = inject(HttpHelper);
  private readonly steps = new Map<string, { replies: Replies; until: number }>();

  /** Of the writes of a step that went through, for a try that was `tapped` then. */
  repliesOf(step: string, tapped: number): Replies {
    const key = this.keyOf(step);
    let kept = this.steps.get(key);
    if (!kept || kept.until < tapped) kept = { replies: new Map(), until: tapped + LATELY };
    this.steps.set(key, kept);
    return kept.replies;
  }

  /** All of its writes went through. A tap before that, in its form filled in anew, has meant the same step. */
  ended(step: string): void {
    const kept = this.steps.get(this.keyOf(step));
    if (kept) kept.until = Date.now() + UNNOTICED;
  }

  /** The next user has steps of their own. */
  private keyOf(step: string): string {
    return `${this.http.currentGeneration} ${step}`;
  }
}
