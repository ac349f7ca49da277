import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';
import { accepted } from '../requests/replies';

/** Milliseconds. Whoever fills in a form again within this time goes on where its step stopped. */
const LATELY = 12 * 3_600_000;

/**
 * Milliseconds. A tap so soon after a write was stored means the same entry: the user can't have seen yet that
 * it is stored.
 */
export const UNNOTICED = 300;

/**
 * Pass this in place of `entries` to send a write again with each try: `once(name, write, EACH_TRY)`. It
 * still counts as a part of its step.
 */
export const EACH_TRY = Symbol('each try');

/**
 * Sends one of a step's several writes, except the last. One that went through on an earlier try isn't sent
 * again, and gives its old reply. Put into `name` whatever makes it a different write, such as a note's text. A
 * record that replaces its older version is sent again if its `entries` have changed.
 */
export type Once = <Reply>(
  name: string,
  write: () => Promise<Reply>,
  entries?: string | typeof EACH_TRY,
) => Promise<Reply>;

/** How far a step of several writes has come. */
export class Progress {
  /** The writes that went through, by name: the entries that were sent, where they matter, and the reply. */
  private readonly replies = new Map<string, { entries?: string; reply: unknown }>();

  /** Whether a write in `once` is on its way. */
  isSendingPart = () => false;

  /** A tap after the moment `until` begins the step anew. A step that only its screen knows has no such end. */
  constructor(public until = Infinity) {}

  isHalfDone(): boolean {
    return this.replies.size > 0 && Date.now() < this.until;
  }

  /** Sends a step from where it stopped. */
  async goOn<Reply>(send: (once: Once, isHalfDone: boolean) => Promise<Reply>): Promise<Reply> {
    // A step that doesn't use `once` must not clear the replies: they can belong to another step of this
    // screen, which has stopped halfway.
    let [usesOnce, parts] = [false, 0];
    this.isSendingPart = () => parts > 0;
    const once: Once = async (name, write, entries) => {
      usesOnce = true;
      const known = this.replies.get(name);
      if (known && known.entries === entries) return known.reply as ReturnType<typeof write>;
      // If "Monday" is stored and a change to "Tuesday" gets no answer, nobody knows which is stored now.
      // So going back to "Monday" must send it again.
      delete known?.entries;
      parts++;
      const reply = accepted(await write().finally(() => parts--));
      if (entries !== EACH_TRY) this.replies.set(name, { entries, reply });
      return reply;
    };
    const reply = accepted(await send(once, this.replies.size > 0));
    // A tap within the next moments still means this step: nobody can have seen yet that it is stored.
    if (this.until < Infinity) this.until = Date.now() + UNNOTICED;
    else if (usesOnce) this.replies.clear();
    return reply;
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
