import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { accepted } from '../requests/replies';
import { hasAnswered, RequestFailure } from '../requests/send';
import type { Turn } from '../requests/write-path';
import { Turns } from '../values/turns';

const MAYBE_SAVED = 'No answer came. It may have been saved: try again, and the app checks that first.';
/** For what can't be looked up. */
const MAYBE_SENT = 'No answer came. It may have been saved: the app asks before it sends it a second time.';
const SAVED_AFTER_ALL = 'What got no answer a moment ago has been saved after all.';
const ANOTHER =
  'An earlier entry that got no answer has been saved after all. Do you want to save this one too?';

/** Milliseconds. A request can reach the service after the app has given it up. */
const LATE = 20_000;

/** Milliseconds in which somebody who has left a form too early may fill it in again. */
export const LATELY = 600_000;

export interface Write<Reply, Ground> {
  /** What kind of record it stores. */
  kind: string;
  /**
   * What is stored. Sent again unchanged after an unclear end, it counts as stored if that is found. Whether a changed
   * one is a correction or another record, only the person knows, who is asked.
   */
  record: unknown;
  /** The same may be meant twice, such as a note. It is asked about too, once it was said that the first one is stored. */
  repeats?: boolean;
  /** A changed version may follow an earlier one, in whose place it goes, as with an update. */
  replaces?: boolean;
  /** Reads what the write rests on, once its turn has come. Rejects to turn it down. */
  before?: () => Promise<Ground>;
  /** A reply that is a refusal counts as a failure. */
  send: (turn: Turn, ground: Ground) => Promise<Reply>;
  /** Looks whether it is stored: the reply to go on with, or nothing. Rejects when that can't be told. */
  find?: (ground: Ground) => Promise<Reply | undefined>;
  /** It can be stored long before `find` finds it. It is sent again only when the person says so. */
  showsLate?: boolean;
  /** Nothing tells a second one from a second try. So the same soon after is sent only when the person says so. */
  rarelyRepeated?: boolean;
}

/** A write that got no clear answer. */
interface Doubt {
  record: string;
  /** It has been looked for, and was not stored by then. */
  wasMissing?: boolean;
  /** The person has been told that it is stored after all. */
  isTold?: boolean;
  find?: () => Promise<unknown>;
  showsLate?: boolean;
}

/** Something on a screen that shows a lead. */
export interface Follower {
  part: HTMLElement;
  about: () => string | number | undefined;
  readAgain: () => unknown;
  hasMoved?: () => boolean;
}

/** Two tries of one write differ in the moment at which they were made. A day that was picked stays. */
const withoutMoments = (record: unknown) =>
  JSON.stringify(record, (_, value: unknown) =>
    typeof value === 'string' ? value.replace(/^\d{14,}$|\d\d:\d\d:\d\d(\.\d+)?/g, '') : value,
  );

const unclear = (reason: string) => new RequestFailure(0, 'Unclear', { USER_DATA: reason });

/** Whether it can't be told yet if a write is stored. What else belongs to the record then waits for the next try. */
export const isUnclear = (failure: unknown) =>
  failure instanceof RequestFailure && failure.statusText === 'Unclear';

/**
 * The one way in which something is stored. The services keep whatever they are sent, and know neither revisions nor
 * repeated requests, so an old copy would undo newer work, and a second try would double it. Writes about one lead
 * therefore take turns, rest on what is stored by then, and are looked for when no clear answer comes.
 */
@Injectable({ providedIn: 'root' })
export class Writes {
  private readonly http = inject(HttpHelper);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly lines = new Map<string, { turns: Turns; waiting: number }>();
  private readonly doubts = new Map<string, Doubt>();
  /** What was stored lately of the writes that are rarely repeated. */
  private readonly storedLately = new Map<string, { record: string }>();
  private readonly revisions = new Map<string, number>();
  /** Leads whose readers have not been told yet. */
  private readonly outdated = new Set<string>();
  private generation = 0;
  private questions = 0;

  readonly followers = new Set<Follower>();

  /**
   * Stores something about a lead, or, before there is one, about a customer's number. Rejects when it was refused or
   * not stored, and when that can't be told.
   */
  write<Reply, Ground = undefined>(about: string | number, write: Write<Reply, Ground>): Promise<Reply> {
    return this.inTurn(String(about), () => this.run(String(about), write));
  }

  /** Resolves once nothing about this lead is on its way any more; nothing when that is so already. */
  underWay(about: string | number): Promise<void> | undefined {
    this.forgetLastUser();
    return this.lines.get(String(about))?.turns.take(() => Promise.resolve());
  }

  /** Whether the last write of a kind has got no clear answer. */
  isInDoubt(kind: string, about: string | number): boolean {
    this.forgetLastUser();
    return this.doubts.has(`${kind} ${about}`);
  }

  /** A read that a write has overtaken is out of date, and made again. */
  async latest<Value>(about: string | number, read: () => Promise<Value>): Promise<Value> {
    const revision = this.revisions.get(String(about));
    const value = await read();
    return revision === this.revisions.get(String(about)) ? value : this.latest(about, read);
  }

  /** Tells whatever shows this lead to read it again: something was stored, or is not as it was shown. */
  changed(about: string | number): void {
    const lead = String(about);
    this.revisions.set(lead, (this.revisions.get(lead) ?? 0) + 1);
    this.outdated.add(lead);
    this.tellReaders(lead);
  }

  /** A moment later, and not while more is on its way: several writes are followed by one read. */
  private tellReaders(lead: string): void {
    setTimeout(() => {
      if (this.lines.has(lead) || !this.outdated.delete(lead)) return;
      for (const { about, readAgain } of [...this.followers]) if (String(about()) === lead) readAgain();
    });
  }

  /** A logout ends no request, so turns and doubts belong to one sign-in. */
  private forgetLastUser(): void {
    if (this.generation === this.http.currentGeneration) return;
    this.generation = this.http.currentGeneration;
    this.lines.clear();
    this.doubts.clear();
    this.storedLately.clear();
  }

  /** Does one piece of work after the other about a lead, or about anything else that they share. */
  async inTurn<Result>(about: string, work: () => Promise<Result>): Promise<Result> {
    this.forgetLastUser();
    const line = this.lines.get(about) ?? { turns: new Turns(), waiting: 0 };
    this.lines.set(about, line);
    line.waiting++;
    try {
      return await line.turns.take(work);
    } finally {
      line.waiting--;
      if (!line.waiting && this.lines.get(about) === line) this.lines.delete(about);
      this.tellReaders(about);
    }
  }

  private async run<Reply, Ground>(about: string, write: Write<Reply, Ground>): Promise<Reply> {
    const key = `${write.kind} ${about}`;
    const record = withoutMoments(write.record);
    const earlier = this.doubts.get(key);
    let isAnother = false;
    if (earlier) {
      const stored = await this.lookFor<Reply>(earlier);
      if (stored !== undefined) {
        this.changed(about);
        if (earlier.record === record && !(write.repeats && earlier.isTold)) {
          this.doubts.delete(key);
          return stored;
        }
        isAnother = !write.replaces;
      } else if (!earlier.find || earlier.showsLate) {
        await this.confirm(
          'The last try got no answer, and may have been saved. Do you want to send it again?',
        );
      }
    } else if (this.storedLately.get(key)?.record === record) await this.confirmAgain();

    const { questions } = this;
    const ground = (await write.before?.()) as Ground;
    // Of what a lead has only once there can't be another, and `before` may have asked by itself.
    if (isAnother && questions === this.questions) await this.confirm(ANOTHER);
    const isOffline = !navigator.onLine;
    let reply: Reply;
    try {
      reply = accepted(await write.send({} as Turn, ground));
    } catch (failure) {
      if (isOffline || hasAnswered(failure)) throw failure;
      const { find, showsLate } = write;
      const doubt: Doubt = { record, find: find && (() => find(ground)), showsLate };
      this.doubts.set(key, doubt);
      const stored = await this.lookFor<Reply>(doubt);
      if (stored === undefined) {
        doubt.wasMissing = !!find && !showsLate;
        const toasts = this.toasts.of(about);
        setTimeout(() => {
          this.forgetLastUser();
          if (this.doubts.get(key) === doubt) void this.lookLate(about, doubt, toasts);
        }, LATE);
        throw doubt.wasMissing ? failure : unclear(find ? MAYBE_SAVED : MAYBE_SENT);
      }
      reply = stored;
    }
    this.doubts.delete(key);
    if (write.rarelyRepeated) {
      const latest = { record };
      this.storedLately.set(key, latest);
      setTimeout(() => this.storedLately.get(key) === latest && this.storedLately.delete(key), LATELY);
    }
    this.changed(about);
    return reply;
  }

  /** For what is most likely a second try, which nothing but the person can tell from a second record. */
  confirmAgain(): Promise<void> {
    return this.confirm('This may have been saved already. Do you want to send it again?');
  }

  /** A question in the middle of a write. Without a yes, the step ends. */
  async confirm(question: string): Promise<void> {
    this.questions++;
    if (!(await this.dialogs.askAmidst(question))) throw new AlreadyTold();
  }

  /** Whether a write that got no clear answer is stored, as far as that can be looked up. */
  private async lookFor<Reply>({ find, wasMissing }: Doubt): Promise<Reply | undefined> {
    try {
      return (await find?.()) as Reply | undefined;
    } catch (failure) {
      throw wasMissing ? failure : unclear(MAYBE_SAVED);
    }
  }

  private async lookLate(about: string, doubt: Doubt, toasts: Toasts): Promise<void> {
    if ((await doubt.find?.().catch(() => undefined)) === undefined) return;
    doubt.isTold = true;
    toasts.showToast(SAVED_AFTER_ALL);
    this.changed(about);
  }
}
