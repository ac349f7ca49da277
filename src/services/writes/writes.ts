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
/** For a write that can't be looked up. */
const MAYBE_SENT = 'No answer came. It may have been saved: the app asks before it sends it a second time.';
/** For a write that belongs to no step. */
const SAVED_AFTER_ALL = 'What got no answer a moment ago has been saved after all.';

const MAYBE_BEFORE = 'The last try got no answer, and may have been saved. Do you want to send it again?';
const ANOTHER =
  'An earlier entry that got no answer has been saved after all. Do you want to save this one too?';
/** For what is most likely a second try, although it could also be another record: only the person knows. */
export const AGAIN = 'This may have been saved already. Do you want to send it again?';

/**
 * Ends a write because the person doesn't want to send again what may have been saved. The caller can still send what
 * belongs to it, such as pictures. `isSame` says whether the entries are the same as on the earlier try.
 */
export class NotAgain extends AlreadyTold {
  constructor(readonly isSame: boolean) {
    super();
  }
}

/** Milliseconds. If reading before a write took longer, it is repeated, unless it always takes so long. */
const SLOW = 3000;

/** Milliseconds until the app looks again for a write without an answer: it can reach the service late. */
const LATE = 20_000;

/** What `find` gives when it finds no record, although there may be one. */
export const CANT_TELL = Symbol("can't tell");

type NotFound = false | typeof CANT_TELL;

const isFound = (found: unknown) => found !== undefined && found !== CANT_TELL;

/** What `find` can tell: whether the write is stored, or that nobody knows. */
export type Found = true | NotFound;

export interface Write<Reply, Basis> {
  /** What kind of record it stores. */
  kind: string;
  /** What the person has entered. After an unclear end, the same entries once more are a second try. */
  entries: unknown;
  /**
   * What a second write does if the first turns out to be stored: an update 'replaces' it, and a text
   * 'repeats' it, since people may mean the same text twice. Any other is one record more, so the person is
   * asked whether it is wanted too.
   */
  another?: 'replaces' | 'repeats';
  /**
   * Reads what the write rests on, right before it is sent, and again if that took unusually long or
   * something was asked. Rejects to turn the write down.
   */
  before?: (attempt: Attempt) => Promise<Basis>;
  /** A reply that is a refusal counts as a failure. */
  send: (turn: Turn, basis: Basis) => Promise<Reply>;
  /**
   * Looks whether the write is stored: gives yes or no, or the reply to go on with, and rejects when the look
   * fails. Without this function nobody can tell, so a second try asks the person.
   */
  find?: (
    basis: Basis,
  ) => Promise<NoInfer<Reply | (ApiResponse extends Reply ? Found : NotFound) | undefined>>;
  /** What the write changes on a lead, for the screens that show it. */
  outcome?: (basis: Basis) => object;
  /** The lists that change with the write. What follows its lead hears of it anyway. */
  lists?: readonly Subject[];
  /**
   * Does what follows once the write is known to be stored. By then, its step may have failed and the person
   * may have left.
   */
  whenStored?: () => unknown;
  /** Names a queue. Then the write waits only for others of this queue, not for all about its lead. */
  queue?: string;
}

/** One try to send a write. */
export interface Attempt {
  /** Asks the person once. Without a yes, the step ends. */
  ask: (question: string) => Promise<void>;
  /**
   * Whether an earlier write of this kind turned out to be stored after all. Then what has changed since the
   * person saw the lead may be their own work.
   */
  isCorrection: boolean;
}

/** A write that got no clear answer. */
interface Doubt extends Pick<Write<unknown, unknown>, 'another'> {
  about: Subject;
  kind: string;
  record: string;
  /** Looks for the write again. Gives nothing when it isn't stored. */
  find: () => Promise<unknown>;
  /** Does what follows once it is stored, and tells the screens. */
  tell: () => void;
  /** What the person reads if it is stored after all. */
  news: string;
  /** What the person has read about the write so far: that it wasn't stored, or later that it is. */
  known?: 'missing' | 'stored';
}

/** The names of members that hold a day or a moment. Many days are sent together with the present time. */
const DATED = /(^|_)(DATE|TIMESTAMP)(_|$)/;

/** The entries of a record as a text. Two tries differ only in the time of sending, which is left out. */
const entered = (record: unknown) =>
  JSON.stringify(record, (name, value: unknown) =>
    typeof value === 'string' && DATED.test(name) ? backEndDate(value) || value : value,
  );

const unclear = (reason: string) => new RequestFailure(0, 'Unclear', { USER_DATA: reason });

/** Whether nobody can tell yet if a write is stored. What else belongs to its record then has to wait. */
export const isUnclear = (failure: unknown) =>
  failure instanceof RequestFailure && failure.statusText === 'Unclear';

/**
 * The only way to store something. The services keep whatever they are sent, and know neither revisions nor
 * repeated requests: an old copy would undo newer work, and a second try would double it. So writes about one
 * lead take turns, are made from what is stored by then, and are looked for after an unclear end.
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
  /** Writes that turned out to be stored, and that the person is correcting, which can take several tries. */
  private readonly corrected = new Map<string, Doubt>();
  /** Milliseconds that the last write took to read what it rests on. A single slow read doesn't count. */
  private usual = 0;
  /** The last write of each kind that was stored. */
  private readonly stored = new Map<string, { record: string; reply: unknown; at: number }>();

  /**
   * Stores something about a lead or, before there is one, about a customer's number. Rejects when it was
   * refused or not stored, and when nobody can tell.
   */
  write<Reply, Basis = undefined>(about: Subject, write: Write<Reply, Basis>): Promise<Reply> {
    const tapped = this.views.stepOn(about)?.tapped ?? Date.now();
    return this.queues.take(write.queue ?? String(about), async () => {
      const key = this.keyOf(write.kind, about);
      const record = entered(write.entries);
      const last = this.stored.get(key);
      // The same entries, tapped before anybody could see that they were stored: this is the same write.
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

  /** Whether the stored record of a kind is an earlier try of this person, who may still correct it. */
  async canCorrect(kind: string, about: Subject): Promise<boolean> {
    const key = this.keyOf(kind, about);
    const own = [this.doubts.get(key), this.corrected.get(key)];
    // If the look fails, the next try finds out.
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
      // An earlier try of the same entries may have been stored only now.
      return earlier?.record === record ? earlier.find() : undefined;
    };
    let isTold = false;
    const tell = () => {
      // If the screens were told again later, they would show this in place of what others have stored since.
      if (isTold) return;
      isTold = true;
      if (write.outcome) this.changes.tellStored(write.outcome(basis), sent);
      this.changes.changed(about, ...(write.lists ?? []));
      write.whenStored?.();
    };
    const news = this.views.stepOn(about)?.storedLate() ?? SAVED_AFTER_ALL;
    const [isOffline, sent] = [!navigator.onLine, Date.now()];
    const reply = await write
      .send({} as Turn, basis)
      // An empty reply tells nothing, so the app looks for the record itself, if it can.
      .then((reply) => accepted(reply === null && write.find ? nonEmpty(reply) : reply))
      .catch((failure: unknown) => {
        if (isOffline || hasAnswered(failure)) throw failure;
        const doubt = { about, kind, record, another, find, tell, news };
        return this.findOut(doubt, failure) as Promise<Reply>;
      });
    tell();
    return reply;
  }

  /** After a write without a clear answer: gives the reply to go on with if it is stored, or else rejects. */
  private async findOut(doubt: Doubt, failure: unknown): Promise<unknown> {
    this.doubts.set(this.keyOf(doubt.kind, doubt.about), doubt);
    this.lookLater(doubt);
    const found = await this.lookFor(doubt);
    if (found === CANT_TELL) throw unclear(doubt.another === 'replaces' ? MAYBE_SAVED : MAYBE_SENT);
    if (found !== undefined) return found;
    doubt.known ??= 'missing';
    throw failure;
  }

  /** If an earlier try of this record is stored, gives its reply, and otherwise what the write rests on. */
  private async lookFirst<Reply, Basis>(
    about: Subject,
    write: Write<Reply, Basis>,
    record: string,
    earlier?: Doubt,
  ): Promise<{ stored: Reply } | { basis: Basis }> {
    const key = this.keyOf(write.kind, about);
    /** The questions that were answered with yes. They aren't asked again when all is read once more. */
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
      // Asked only after `before`, which can turn the write down or ask by itself. An update needs no
      // question.
      if (write.another !== 'replaces' && !agreed.size) {
        if (found === CANT_TELL) await ask(MAYBE_BEFORE);
        else if (isStored) await ask(ANOTHER);
      }
      const took = Date.now() - began;
      const isHiccup = !isAgain && took > SLOW && took > 2 * this.usual;
      // What was read slowly, or before a question, may be out of date.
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

  /** Looks for a write again later, until there is an answer or the next try has looked. */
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

  /**
   * A logout doesn't end the requests that are on their way. With a key for each user, the next one hears
   * nothing of them.
   */
  private keyOf(kind: string, about: Subject): string {
    return `${this.http.currentGeneration} ${kind} ${about}`;
  }
}
