import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';

/** Milliseconds in which somebody who has left a form too early may fill it in again. */
const LATELY = 12 * 3_600_000;

/** Remembers steps of several writes that have stopped halfway, such as a form that lacks its entry in the site's history. */
@Injectable({ providedIn: 'root' })
export class HalfDone {
  private readonly http = inject(HttpHelper);
  private readonly steps = new Map<string, { replies: Map<string, unknown>; began: number }>();

  /** The replies to the writes of a step that went through, by their names. Clear it once all have. */
  repliesOf(step: string): Map<string, unknown> {
    // The next user has steps of their own.
    const key = `${this.http.currentGeneration} ${step}`;
    let kept = this.steps.get(key);
    if (!kept || kept.began < Date.now() - LATELY) kept = { replies: new Map(), began: Date.now() };
    this.steps.set(key, kept);
    return kept.replies;
  }
}
