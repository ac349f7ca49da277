import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { accepted, type ApiResponse, FOUND, nonEmpty } from '../requests/replies';
import { hasAnswered, RequestFailure } from '../requests/send';
import type { Turn } from '../requests/write-path';
import { backEndDate } from '../values/dates';
import { OpenViews } from '../views/open-views';
import { Changes, type Subject } from './changes';
import { UNNOTICED } from './half-done';
import { Queues } from './queues';

const MAYBE_SAVED = 'No answer came. It may have been saved: try again, and the app checks that first.';
/** For what can't be looked up. */
const MAYBE_SENT = 'No answer came. It may have been saved: the app asks before it sends it a second time.';
/** For a write that belongs to no step. */
const SAVED_AFTER_ALL = 'What got no answer a moment ago has been saved after all.';

const MAYBE_BEFORE = 'The last try got no answer, and may have been saved. Do you want to send it again?';
const ANOTHER =
  'An earlier entry that got no answer has been saved after all. Do you want to save this one too?';
/** For what is most likely a second try, which nothing but the person can tell from a second record. */
export const AGAIN = 'This may have been saved already. Do you want to send it again?';

/**
 * Somebody doesn't want to send again what may have been saved. Then what belongs to it can follow, and another one is asked
 * about as before. What was entered now can be something else.
 */
export class NotAgain extends AlreadyTold {
  constructor(readonly isSame: boolean) {
    super();
  }
}

/** Milliseconds. What took longer to read is read once more, unless that always takes so long. */
const SLOW = 3000;

/** Milliseconds. A request can reach the service after the app has given it up. */
const LATE = 20_000;

/** Where something that doesn't show may be stored all the same. */
export const CANT_TELL = Symbol("can't tell");

type NotFound = false | typeof CANT_TELL;

const isFound = (found: unknown) => found !== undefined && found !== CANT_TELL;

/** Whether something is stored. */
export type Found = true | NotFound;

export interface Write<Reply, Basis> {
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
   * Reads what the write rests on, right before it is sent: once its turn has come, and again if that took unusually
   * long or something was asked. Rejects to turn it down.
   */
  before?: (attempt: Attempt) => Promise<Basis>;
  /** A reply that is a refusal counts as a failure. */
  send: (turn: Turn, basis: Basis) => Promise<Reply>;
  /**
   * Looks whether it is stored: gives yes or no, or the reply to go on with. Rejects when the look fails. Without it
   * nobody can tell, and a second try asks the person.
   */
  find?: (
    basis: Basis,
  ) => Promise<NoInfer<Reply | (ApiResponse extends Reply ? Found : NotFound) | undefined>>;
  /** What it leaves on a lead, for the screens that show it. */
  leaves?: (basis: Basis) => object;
  /** The lists that change with it. Whatever follows what it is about hears of it anyway. */
  lists?: readonly Subject[];
  /** What follows once it is known to be stored. That can be after its step has failed, and the person has left. */
  whenStored?: () => unknown;
  /** It takes turns only with writes of this queue, in place of all about the lead. */
  queue?: string;
}

/** One way of a write to the service. */
export interface Attempt {
  /** Asks the person once. Without a yes, the step ends. */
  ask: (question: string) => Promise<void>;
  /** An earlier try of the same kind has been stored. What has changed since the person saw it may be that. */
  isCorrection: boolean;
}

/** A write that got no clear answer. */
interface Doubt extends Pick<Write<unknown, unknown>, 'another'> {
  about: Subject;
  kind: string;
  record: string;
  /** Gives nothing when it isn't stored. */
  find: () => Promise<unknown>;
  /** Does what follows once it is stored, and tells the screens. */
  tell: () => void;
  /** What the person reads if it is stored after all. */
  news: string;
  /** What the person knows of it by now: that it was not stored, or from the news that it is. */
  known?: 'missing' | 'stored';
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
  private readonly views = inject(OpenViews);
  private readonly queues = inject(Queues);
  private readonly changes = inject(Changes);
  private readonly doubts = new Map<string, Doubt>();
  /** What turned out to be stored, and is being corrected. That can take several tries. */
  private readonly corrected = new Map<string, Doubt>();
  /** Milliseconds that the last write took to read what it rests on, unless that was a hiccup too. */
  private usual = 0;
  /** The last write of each kind that was stored. */
  private readonly stored = new Map<string, { record: string; reply: unknown; at: number }>();

  /**
   * Stores something about a lead, or, before there is one, about a customer's number. Rejects when it was refused or
   * not stored, and when that can't be told.
   */
  write<Reply, Basis = undefined>(about: Subject, write: Write<Reply, Basis>): Promise<Reply> {
    const tapped = this.views.stepOn(about)?.tapped ?? Date.now();
    return this.queues.take(write.queue ?? String(about), async () => {
      const key = this.keyOf(write.kind, about);
      const record = entered(write.record);
      const last = this.stored.get(key);
      // Somebody has left the form of the first one on its way, and has filled it in again.
      if (last?.record === record && tapped < last.at + UNNOTICED) return last.reply as Reply;

      const reply = await this.store(about, write, record);
      this.doubts.delete(key);
      this.corrected.delete(key);
      this.stored.set(key, { record, reply, at: Date.now() });
      return reply;
    });
  }

  /** Whether the last write of a kind has got no clear answer. */
  isInDoubt(kind: string, about: Subject): boolean {
    return this.doubts.has(this.keyOf(kind, about));
  }

  /** Whether what is stored of a kind is an own try, which the person may still correct. */
  async canCorrect(kind: string, about: Subject): Promise<boolean> {
    const key = this.keyOf(kind, about);
    const own = [this.doubts.get(key), this.corrected.get(key)];
    // Where the look fails, the next try tells.
    const found = await Promise.all(own.map(async (one) => one?.find().catch(() => FOUND)));
    return found.some(isFound);
  }

  private async store<Reply, Basis>(
    about: Subject,
    write: Write<Reply, Basis>,
    record: string,
  ): Promise<Reply> {
    const { kind, another } = write;
    const earlier = this.doubts.get(this.keyOf(kind, about));
    const look = await this.lookFirst(about, write, record, earlier);
    if ('stored' in look) return look.stored;

    const { basis } = look;
    const find = async () => {
      const found = write.find ? await write.find(basis) : CANT_TELL;
      if (found) return found === true ? FOUND : found;
      // The try before this one may be stored even later.
      return earlier?.record === record ? earlier.find() : undefined;
    };
    let isTold = false;
    const tell = () => {
      // Told again later, it would seem to undo what others have stored since.
      if (isTold) return;
      isTold = true;
      if (write.leaves) this.changes.stored(write.leaves(basis), sent);
      this.changes.changed(about, ...(write.lists ?? []));
      write.whenStored?.();
    };
    const news = this.views.stepOn(about)?.storedLate() ?? SAVED_AFTER_ALL;
    const [isOffline, sent] = [!navigator.onLine, Date.now()];
    const reply = await write
      .send({} as Turn, basis)
      // An empty reply says nothing, so the record itself tells, where it can be looked up.
      .then((reply) => accepted(reply === null && write.find ? nonEmpty(reply) : reply))
      .catch((failure: unknown) => {
        if (isOffline || hasAnswered(failure)) throw failure;
        const doubt = { about, kind, record, another, find, tell, news };
        return this.findOut(doubt, failure) as Promise<Reply>;
      });
    tell();
    return reply;
  }

  /** After a write without a clear answer: the reply to go on with, if it is stored. */
  private async findOut(doubt: Doubt, failure: unknown): Promise<unknown> {
    this.doubts.set(this.keyOf(doubt.kind, doubt.about), doubt);
    this.lookLater(doubt);
    const found = await this.lookFor(doubt);
    if (found === CANT_TELL) throw unclear(doubt.another === 'replaces' ? MAYBE_SAVED : MAYBE_SENT);
    if (found !== undefined) return found;
    doubt.known ??= 'missing';
    throw failure;
  }

  /** Whether an earlier try is stored, and else what the write rests on. */
  private async lookFirst<Reply, Basis>(
    about: Subject,
    write: Write<Reply, Basis>,
    record: string,
    earlier?: Doubt,
  ): Promise<{ stored: Reply } | { basis: Basis }> {
    const key = this.keyOf(write.kind, about);
    /** Questions with a yes. They aren't asked again when all is read once more. */
    const agreed = new Set<string>();
    let found: unknown;
    const ask = async (question: string) => {
      if (!agreed.has(question) && !(await this.dialogs.askAmidst(question, about)))
        throw found === CANT_TELL ? new NotAgain(earlier?.record === record) : new AlreadyTold();
      agreed.add(question);
    };
    for (let isAgain = false; ; isAgain = true) {
      const [began, answers] = [Date.now(), agreed.size];
      found = earlier && (await this.lookFor(earlier));
      const isStored = isFound(found);
      if (earlier && isStored) {
        earlier.tell();
        const isMeantAgain = write.another === 'repeats' && earlier.known === 'stored';
        if (earlier.record === record && !isMeantAgain) return { stored: found as Reply };
        if (write.another === 'replaces') this.corrected.set(key, earlier);
      }

      const corrected = this.corrected.get(key);
      const isCorrection = isStored || isFound(await corrected?.find().catch(() => undefined));
      const basis = (await write.before?.({ ask, isCorrection })) as Basis;
      if (isStored) this.doubts.delete(key);
      // Of what a lead has only once there can't be another, and `before` may have asked by itself.
      if (write.another !== 'replaces' && !agreed.size) {
        if (found === CANT_TELL) await ask(MAYBE_BEFORE);
        else if (isStored) await ask(ANOTHER);
      }
      const took = Date.now() - began;
      const isHiccup = !isAgain && took > SLOW && took > 2 * this.usual;
      // What took long to come, or stood behind a question, may be out of date.
      if (isHiccup || agreed.size !== answers) continue;
      this.usual = Math.min(took, 2 * SLOW);
      return { basis };
    }
  }

  /** Whether a write that got no clear answer is stored, as far as that can be looked up. */
  private async lookFor({ find, known }: Doubt): Promise<unknown> {
    try {
      return await find();
    } catch (failure) {
      throw known === 'missing' ? failure : unclear(MAYBE_SAVED);
    }
  }

  /** Until there is an answer, or the next try has looked. */
  private lookLater(doubt: Doubt): void {
    const toasts = this.toasts.of(doubt.about);
    const isOpen = () => this.doubts.get(this.keyOf(doubt.kind, doubt.about)) === doubt;
    setTimeout(async () => {
      if (!isOpen()) return;
      const found = await doubt.find().catch((failure: unknown) => {
        if (!hasAnswered(failure)) this.lookLater(doubt);
      });
      if (found === undefined || found === CANT_TELL || !isOpen()) return;
      doubt.known = 'stored';
      toasts.showToast(doubt.news);
      doubt.tell();
    }, LATE);
  }

  /** A logout ends no request, so nobody hears of what the user before has sent. */
  private keyOf(kind: string, about: Subject): string {
    return `${this.http.currentGeneration} ${kind} ${about}`;
  }
}
