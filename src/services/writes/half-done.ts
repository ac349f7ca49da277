import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';

/** Milliseconds in which somebody who has left a form too early may fill it in again. */
const LATELY = 12 * 3_600_000;

/** By the names of a step's writes: what was sent, where that matters, and what came back. */
export type Replies = Map<string, { entries?: string; reply: unknown }>;

/** Remembers steps of several writes that have stopped halfway, such as a form that lacks its entry in the site's history. */
@Injectable({ providedIn: 'root' })
export class HalfDone {
  private readonly http = inject(HttpHelper);
  private readonly steps = new Map<string, { replies: Replies; began: number }>();

  /** Of the writes of a step that went through. Clear it once all have. */
  repliesOf(step: string): Replies {
    // The next user has steps of their own.
    const key = `${this.http.currentGeneration} ${step}`;
    let kept = this.steps.get(key);
    if (!kept || kept.began < Date.now() - LATELY) kept = { replies: new Map(), began: Date.now() };
    this.steps.set(key, kept);
    return kept.replies;
  }
}
