import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import type { Once } from '../../feedback/submitter';
import { HttpHelper } from '../../requests/http-helper';
import { Writes } from '../../writes/writes';

/** Milliseconds in which somebody who has left a form too early may fill it in again. */
const LATELY = 600_000;

/**
 * Steps of several writes, such as a form and its entry in the site's history. A second one of a kind begins only once
 * the first has ended. `once` also holds for somebody who has left the form, and soon fills it in again:
 * `send: (once) => this.wholeSteps.take(once, 'query', site.SITE_ID, async (once) => { … })`.
 */
@Injectable({ providedIn: 'root' })
export class WholeSteps {
  private readonly http = inject(HttpHelper);
  private readonly loader = inject(Loader);
  private readonly writes = inject(Writes);
  private readonly written = new Map<string, Map<string, unknown>>();

  /** The `work` learns whether an earlier try has stopped halfway. */
  async take<Reply>(
    ownOnce: Once,
    kind: string,
    siteId: string | number,
    work: (once: Once, isHalfDone: boolean) => Promise<Reply>,
  ): Promise<Reply> {
    // A logout ends nobody's request, so the next user doesn't wait for it.
    const key = `${kind} ${siteId} ${this.http.currentGeneration}`;
    const others = this.writes.underWay(key);
    if (others) await this.loader.during(others);

    return this.writes.inTurn(key, async () => {
      const written = this.written.get(key) ?? new Map<string, unknown>();
      const once: Once = <Written>(name: string, write: () => Promise<Written>) =>
        ownOnce(name, async () => {
          if (!written.has(name)) this.keep(key, written.set(name, await write()));
          return written.get(name) as Written;
        });
      const reply = await work(once, written.size > 0);
      this.written.delete(key);
      return reply;
    });
  }

  private keep(key: string, written: Map<string, unknown>): void {
    this.written.set(key, written);
    setTimeout(() => this.written.get(key) === written && this.written.delete(key), LATELY);
  }
}
