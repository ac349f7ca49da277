import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { accepted, refusal } from '../requests/replies';
import { hasAnswered, RequestFailure } from '../requests/send';
import type { Turn } from '../requests/write-path';
import { backEndDate } from '../values/dates';
import { Turns } from '../values/turns';

const MAYBE_SAVED = 'No answer came. It may have been saved: try again, and the app checks that first.';
/** For what can't be looked up. */
const MAYBE_SENT = 'No answer came. It may have been saved: the app asks before it sends it a second time.';
/** It can be the first of several writes, and those after it have not been sent. */
const SAVED_AFTER_ALL =
  'What got no answer a moment ago has been saved after all. If more was to follow, please try again.';

const MAYBE_BEFORE = 'The last try got no answer, and may have been saved. Do you want to send it again?';
const ANOTHER =
  'An earlier entry that got no answer has been saved after all. Do you want to save this one too?';
/** For what is most likely a second try, which nothing but the person can tell from a second record. */
export const AGAIN = 'This may have been saved already. Do you want to send it again?';

/** Milliseconds. What took longer to read is read once more. */
const SLOW = 3000;

/** Milliseconds. A request can reach the service after the app has given it up. */
const LATE = 20_000;

/** Milliseconds in which nobody has taken in yet that something is stored. */
const UNNOTICED = 300;

/** What `find` gives where a record that doesn't show may be stored all the same. */
export const CANT_TELL = Symbol("can't tell");

export interface Write<Reply, Ground> {
  /** What kind of record it stores. */
  kind: string;
  /** What somebody has entered. The same once more, after an unclear end, is a second try. */
  record: unknown;
  /**
   * What another one does once the first is stored: an update 'replaces' it, and a text 'repeats' it, which may be meant
   * although it is the same. Any other stands beside the first, so the person is asked whether it is wanted too.
   */
  another?: 'replaces' | 'repeats';
  /**
   * Reads what the write rests on, right before it is sent: once its turn has come, and again if that took long or
   * something was asked. Rejects to turn it down.
   */
  before?: (attempt: Attempt) => Promise<Ground>;
  /** A reply that is a refusal counts as a failure. */
  send: (turn: Turn, ground: Ground) => Promise<Reply>;
  /**
   * Looks whether it is stored: the reply to go on with, or nothing. Rejects when the look fails. Without it nobody can
   * tell, and a second try asks the person.
   */
  find?: (ground: Ground) => Promise<Reply | undefined | typeof CANT_TELL>;
  /** What follows when it turns out to be stored only after the step has failed. The person may have left it by then. */
  late?: () => unknown;
  /** Takes turns only with writes of this name, in place of all about the lead. For a service that others don't wait for. */
  line?: string;
}

/** One way of a write to the service. */
export interface Attempt {
  /** Asks the person once. Without a yes, the step ends. */
  ask: (question: string) => Promise<void>;
  /** An earlier try of the same kind has been stored. What has changed since the person saw it may be that. */
  isCorrection: boolean;
}

/** A write that got no clear answer. */
interface Doubt {
  record: string;
  find: () => Promise<unknown>;
  /** It has been looked for, and was not stored by then. */
  wasMissing?: boolean;
  /** The person has been told that it is stored after all. */
  isTold?: boolean;
  late?: () => unknown;
}

/** Something on a screen that shows a lead. */
export interface Follower {
  about: () => string | number | undefined;
  readAgain: () => unknown;
}

/** The services' names for a day or a moment. With many a day goes the time at which it is sent. */
const DATED = /(^|_)(DATE|TIMESTAMP)(_|$)/;

/** Two tries of one entry differ only in the moment at which they were made. */
const entered = (record: unknown) =>
  JSON.stringify(record, (name, value: unknown) =>
    typeof value === 'string' && DATED.test(name) ? backEndDate(value) || value : value,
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
  /** By their kind: the writes that were stored just now. */
  private readonly stored = new Map<string, { record: string; reply: unknown; at: number }>();
  private readonly revisions = new Map<string, number>();
  /** Leads whose readers have not been told yet. */
  private readonly outdated = new Set<string>();
  private generation = 0;

  readonly followers = new Set<Follower>();

  /**
   * Stores something about a lead, or, before there is one, about a customer's number. Rejects when it was refused or
   * not stored, and when that can't be told.
   */
  write<Reply, Ground = undefined>(about: string | number, write: Write<Reply, Ground>): Promise<Reply> {
    const wanted = Date.now();
    return this.inTurn(write.line ?? String(about), () => this.run(String(about), write, wanted));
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

  /** Ends a step that rests on what no longer holds, and has the screens show what is stored now. */
  turnDown(reason: string, ...outdated: (string | number)[]): never {
    for (const about of outdated) this.changed(about);
    throw refusal(reason);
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
    this.stored.clear();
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

  private async run<Reply, Ground>(
    about: string,
    write: Write<Reply, Ground>,
    wanted: number,
  ): Promise<Reply> {
    const key = `${write.kind} ${about}`;
    const record = entered(write.record);
    const last = this.stored.get(key);
    // Somebody has left the form of the first one on its way, and has filled it in again.
    if (last?.record === record && wanted < last.at + UNNOTICED) return last.reply as Reply;

    const reply = await this.store(about, write, record);
    this.doubts.delete(key);
    const stored = { record, reply, at: Date.now() };
    this.stored.set(key, stored);
    setTimeout(() => this.stored.get(key) === stored && this.stored.delete(key), LATE);
    this.changed(about);
    return reply;
  }

  private async store<Reply, Ground>(
    about: string,
    write: Write<Reply, Ground>,
    record: string,
  ): Promise<Reply> {
    const key = `${write.kind} ${about}`;
    const earlier = this.doubts.get(key);
    const look = await this.lookFirst(about, write, record);
    if ('stored' in look) return look.stored;

    const isOffline = !navigator.onLine;
    try {
      return accepted(await write.send({} as Turn, look.ground));
    } catch (failure) {
      if (isOffline || hasAnswered(failure)) throw failure;
      const doubt: Doubt = {
        record,
        find: async () => {
          const found = write.find ? await write.find(look.ground) : CANT_TELL;
          // The try before this one may be stored even later.
          return found ?? (earlier?.record === record ? earlier.find() : undefined);
        },
        late: write.late,
      };
      this.doubts.set(key, doubt);
      this.lookLater(key, about, doubt);
      const found = await this.lookFor(doubt);
      if (found !== undefined && found !== CANT_TELL) return found as Reply;
      if (found === CANT_TELL) throw unclear(MAYBE_SENT);
      doubt.wasMissing = true;
      throw failure;
    }
  }

  /** Whether an earlier try is stored, and else what the write rests on. */
  private async lookFirst<Reply, Ground>(
    about: string,
    write: Write<Reply, Ground>,
    record: string,
  ): Promise<{ stored: Reply } | { ground: Ground }> {
    const key = `${write.kind} ${about}`;
    const earlier = this.doubts.get(key);
    const agreed = new Set<string>();
    const ask = async (question: string) => {
      if (!agreed.has(question) && !(await this.dialogs.askAmidst(question, about))) throw new AlreadyTold();
      agreed.add(question);
    };
    for (let isLast = false; ; isLast = true) {
      const [began, answers] = [Date.now(), agreed.size];
      const found = earlier && (await this.lookFor(earlier));
      if (found === CANT_TELL && write.another !== 'replaces') await ask(MAYBE_BEFORE);
      const isCorrection = found !== undefined && found !== CANT_TELL;
      const isSame = earlier?.record === record && !(write.another === 'repeats' && earlier.isTold);
      if (isCorrection && isSame) return { stored: found as Reply };
      if (isCorrection) this.changed(about);

      const ground = (await write.before?.({ ask, isCorrection })) as Ground;
      if (isCorrection) this.doubts.delete(key);
      // Of what a lead has only once there can't be another, and `before` may have asked by itself.
      if (isCorrection && write.another !== 'replaces' && !agreed.size) await ask(ANOTHER);
      // What took long to come, or stood behind a question, may be out of date.
      if (agreed.size === answers && (isLast || Date.now() - began < SLOW)) return { ground };
    }
  }

  /** Whether a write that got no clear answer is stored, as far as that can be looked up. */
  private async lookFor({ find, wasMissing }: Doubt): Promise<unknown> {
    try {
      return await find();
    } catch (failure) {
      throw wasMissing ? failure : unclear(MAYBE_SAVED);
    }
  }

  /** Until there is an answer, or the next try has looked. */
  private lookLater(key: string, about: string, doubt: Doubt): void {
    const toasts = this.toasts.of(about);
    const isOpen = () => {
      this.forgetLastUser();
      return this.doubts.get(key) === doubt;
    };
    setTimeout(async () => {
      if (!isOpen()) return;
      const found = await doubt.find().catch((failure: unknown) => {
        if (!hasAnswered(failure)) this.lookLater(key, about, doubt);
      });
      if (found === undefined || found === CANT_TELL || !isOpen()) return;
      doubt.isTold = true;
      toasts.showToast(SAVED_AFTER_ALL);
      this.changed(about);
      doubt.late?.();
    }, LATE);
  }
}
