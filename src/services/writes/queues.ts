import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';
import { Turns } from '../values/turns';

/** On a weak connection, more files at a time would all run out of time. */
const UPLOADS_AT_ONCE = 3;

/** Does work about one lead, or about anything else that several screens share, one piece after the other. */
@Injectable({ providedIn: 'root' })
export class Queues {
  private readonly http = inject(HttpHelper);
  private readonly queues = new Map<string, { turns: Turns; length: number }>();

  async take<Result>(about: string, work: () => Promise<Result>, atOnce = 1): Promise<Result> {
    const key = this.keyOf(about);
    const queue = this.queues.get(key) ?? { turns: new Turns(atOnce), length: 0 };
    this.queues.set(key, queue);
    queue.length++;
    try {
      return await queue.turns.take(work);
    } finally {
      if (!--queue.length) this.queues.delete(key);
    }
  }

  /**
   * Uploads a file once it has its turn: a few at a time, whichever screens they come from. Its time limit
   * starts only then.
   */
  upload<Reply>(send: () => Promise<Reply>): Promise<Reply> {
    return this.take('uploads', send, UPLOADS_AT_ONCE);
  }

  isBusy(about: string): boolean {
    return this.queues.has(this.keyOf(about));
  }

  /** Resolves when all work that is in this queue now has ended. Gives nothing if there is none. */
  end(about: string): Promise<void> | undefined {
    return this.queues.get(this.keyOf(about))?.turns.take(() => Promise.resolve());
  }

  /** A logout doesn't end the requests that are on their way, so each user has queues of their own. */
  private keyOf(about: string): string {
    return `${this.http.currentGeneration} ${about}`;
  }
}
