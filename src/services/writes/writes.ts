import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { AlreadyTold } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { accepted, type ApiResponse, FOUND, nonEmpty } from '../requests/replies';
import { hasAnswered } from '../requests/send';
import type { Turn } from '../requests/write-path';
import { backEndDate } from '../values/dates';
import { OpenViews } from '../views/open-views';
import { Changes, type Subject } from './changes';
import { type Doubt, Doubts, type Finding } from './doubts';
import { UNNOTICED } from './half-done';
import { Queues } from './queues';

/** For a write that belongs to no step. */
const SAVED_AFTER_ALL = 'What got no answer a moment ago has been saved after all.';

/** What the user is asked before one more record is stored, by what has become of the last one. */
const QUESTIONS = {
  stored: 'An earlier entry that got no answer has been saved after all. Do you want to save this one too?',
  unclear: 'The last try got no answer, and may have been saved. Do you want to send it again?',
  missing: undefined,
};
/** For what is most likely a second try, although it could also be another record: only the user knows. */
export const AGAIN = 'This may have been saved already. Do you want to send it again?';

/**
 * Ends a write because the user doesn't want to send again what may have been saved. The caller can still send what
 * belongs to it, such as pictures. `isSame` says whether the entries are the same as on the earlier try.
 */
export class NotAgain extends AlreadyTold {
  constructor(readonly isSame: boolean) {
    super();
  }
}

/** Milliseconds. If reading before a write took longer, it is repeated, unless it always takes so long. */
const SLOW = 3000;

/** What `find` gives when it finds no record, although there may be one. */
export const CANT_TELL = Symbol("can't tell");

type NotFound = false | typeof CANT_TELL;

/** What `find` can tell: whether the write is stored, or that nobody knows. */
export type Found = true | NotFound;

export interface Write<Reply, Basis> {
  /** What kind of record it stores. */
  kind: string;
  /** What the user has entered. After an unclear end, the same entries once more are a second try. */
  entries: unknown;
  /**
   * What a further write means if the first turns out to be stored. An update 'replaces' the first. Anything else
   * is one record more, so the user is asked whether it is wanted too. A text 'repeats': the same one can be meant
   * twice, so that is asked about as well, once the user has read that the first is stored.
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
   * fails. Without this function nobody can tell, so a second try asks the user, unless it 'replaces' the first.
   */
  find?: (
    basis: Basis,
  ) => Promise<NoInfer<Reply | (ApiResponse extends Reply ? Found : NotFound) | undefined>>;
  /** What the write changes on a lead, for the screens that show it. */
  outcome?: (basis: Basis) => object;
  /** The lists that change with the write. What follows its lead hears of it anyway. */
  lists?: readonly Subject[];
  /**
   * Does what follows once the write is known to be stored. By then, its step may have failed and the user
   * may have left.
   */
  whenStored?: () => unknown;
  /** Names a queue. Then the write waits only for others of this queue, not for all about its lead. */
  queue?: string;
}

/** One try to send a write. */
export interface Attempt {
  /** Asks the user once. Without a yes, the step ends. */
  ask: (question: string) => Promise<void>;
  /**
   * Whether an earlier write of this kind turned out to be stored after all. Then what has changed since the
   * user saw the lead may be their own work.
   */
  isCorrection: boolean;
}

/** A write whose turn has come. */
interface Due<Reply, Basis> extends Write<Reply, Basis> {
  about: Subject;
  entries: string;
  /** The last write of this kind, if it got no clear answer. */
  earlier?: Doubt;
}

/**
 * Whether a write is the earlier one once more. Whoever has read that a text is stored, and enters it again, means
 * another one.
 */
const isSecondTry = <Reply, Basis>({ entries, another, earlier }: Due<Reply, Basis>) =>
  earlier?.entries === entries && !(another === 'repeats' && earlier.told === 'stored');

/** What a write can be made from now, or else the reply of its first try, which turned out to be stored. */
type Start<Reply, Basis> = { basis: Basis } | { reply: Reply };

/** The names of members that hold a day or a moment. Many days are sent together with the present time. */
const DATED = /(^|_)(DATE|TIMESTAMP)(_|$)/;

/** The entries as a text. Two tries differ only in the time of sending, which is left out. */
const asText = (entries: unknown) =>
  JSON.stringify(entries, (name, value: unknown) =>
    typeof value === 'string' && DATED.test(name) ? backEndDate(value) || value : value,
  );

/**
 * The only way to store something. The services keep whatever they are sent, and know neither revisions nor
 * repeated requests: an old copy would undo newer work, and a second try would double it. So writes about one
 * lead take turns, are made from what is stored by then, and are looked for after an unclear end.
 */
@Injectable({ providedIn: 'root' })
export class Writes {
  private readonly http = inject(HttpHelper);
  private readonly dialogs = inject(Dialogs);
  private readonly views = inject(OpenViews);
  private readonly queues = inject(Queues);
  private readonly changes = inject(Changes);
  private readonly doubts = inject(Doubts);
  /** Milliseconds that the last write took to read what it rests on. A single slow read doesn't count. */
  private usual = 0;
  /** The last write of each kind that was stored. */
  private readonly stored = new Map<string, { entries: string; reply: unknown; at: number }>();

  /**
   * Stores something about a lead or, before there is one, about a customer's number. Rejects when it was
   * refused or not stored, and when nobody can tell.
   */
  write<Reply, Basis = undefined>(about: Subject, write: Write<Reply, Basis>): Promise<Reply> {
    const tapped = this.views.stepOn(about)?.tapped ?? Date.now();
    return this.queues.take(write.queue ?? String(about), async () => {
      const key = `${this.http.currentGeneration} ${write.kind} ${about}`;
      const entries = asText(write.entries);
      const last = this.stored.get(key);
      // The same entries, tapped before anybody could see that they were stored: this is the same write.
      if (last?.entries === entries && tapped < last.at + UNNOTICED) return last.reply as Reply;

      const earlier = this.doubts.of(write.kind, about);
      const reply = await this.store({ ...write, about, entries, earlier });
      this.doubts.forget(write.kind, about);
      this.stored.set(key, { entries, reply, at: Date.now() });
      return reply;
    });
  }

  private async store<Reply, Basis>(write: Due<Reply, Basis>): Promise<Reply> {
    const start = await this.prepare(write);
    if ('reply' in start) return start.reply;

    const { basis } = start;
    const { about, kind, entries, earlier } = write;
    const [isOffline, sent] = [!navigator.onLine, Date.now()];
    const look = async (): Promise<Finding> => {
      const found = write.find ? await write.find(basis) : CANT_TELL;
      if (found === CANT_TELL) return { is: 'unclear' };
      if (found) return { is: 'stored', reply: found === true ? FOUND : found };
      // An earlier try of the same entries may have been stored only now.
      return earlier?.entries === entries ? earlier.look() : { is: 'missing' };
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
    const isReplaced = write.another === 'replaces';
    const news = this.views.stepOn(about)?.storedLate() ?? SAVED_AFTER_ALL;
    const reply = await write
      .send({} as Turn, basis)
      // An empty reply tells nothing, so the app looks for the record itself, if it can.
      .then((reply) => accepted(reply === null && write.find ? nonEmpty(reply) : reply))
      .catch((failure: unknown) => {
        if (isOffline || hasAnswered(failure)) throw failure;
        const doubt = { kind, about, entries, isReplaced, look, tell, news };
        return this.doubts.findOut(doubt, failure) as Promise<Reply>;
      });
    tell();
    return reply;
  }

  /**
   * Looks and reads right before a write, and once more if that took unusually long or the user was asked
   * something: it may be out of date by then.
   */
  private async prepare<Reply, Basis>(write: Due<Reply, Basis>): Promise<Start<Reply, Basis>> {
    /** The questions that were answered with yes. They aren't asked again when all is read once more. */
    const agreed = new Set<string>();
    for (let isAgain = false; ; isAgain = true) {
      const [began, answers] = [Date.now(), agreed.size];
      const start = await this.lookFirst(write, agreed);
      if ('reply' in start) return start;
      const took = Date.now() - began;
      const isHiccup = !isAgain && took > SLOW && took > 2 * this.usual;
      if (isHiccup || agreed.size !== answers) continue;
      this.usual = Math.min(took, 2 * SLOW);
      return start;
    }
  }

  /** Finds out what has become of the earlier write, if nobody knows yet, and reads what this one rests on. */
  private async lookFirst<Reply, Basis>(
    write: Due<Reply, Basis>,
    agreed: Set<string>,
  ): Promise<Start<Reply, Basis>> {
    const { about, kind, another, entries, earlier } = write;
    const finding = earlier && (await this.doubts.lookFor(earlier));
    const isStored = finding?.is === 'stored';
    if (isStored) {
      earlier?.tell();
      if (isSecondTry(write)) return { reply: finding.reply as Reply };
    }

    const ask = async (question: string) => {
      if (!agreed.has(question) && !(await this.dialogs.askAmidst(question, about)))
        throw finding?.is === 'unclear' ? new NotAgain(earlier?.entries === entries) : new AlreadyTold();
      agreed.add(question);
    };
    const isCorrection = isStored || (await this.doubts.isCorrecting(kind, about));
    const basis = (await write.before?.({ ask, isCorrection })) as Basis;
    if (isStored) this.doubts.settle(kind, about);

    // This comes after `before`, which can turn the write down or ask by itself. An update needs no question.
    const question = finding && QUESTIONS[finding.is];
    if (question && another !== 'replaces' && !agreed.size) await ask(question);
    return { basis };
  }
}
