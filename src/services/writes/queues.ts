import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';
import { Turns } from '../values/turns';

/** Over a weak line, more files at a time would all run out of time together. */
const UPLOADS_AT_ONCE = 3;

/** Work about one lead, or about anything else that several screens share, is done one piece after the other. */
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

  /** A few files at a time go into the store, whichever screens they come from. The clock of each starts with its turn. */
  upload<Reply>(send: () => Promise<Reply>): Promise<Reply> {
    return this.take('uploads', send, UPLOADS_AT_ONCE);
  }

  /** Resolves once all work that is in the queue now has ended; nothing when there is none. */
  end(about: string): Promise<void> | undefined {
    return this.queues.get(this.keyOf(about))?.turns.take(() => Promise.resolve());
  }

  /** A logout ends no request, so the next user has queues of their own. */
  private keyOf(about: string): string {
    return `${this.http.currentGeneration} ${about}`;
  }
}
