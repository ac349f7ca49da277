import { inject, Injectable } from '@angular/core';
import { Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { hasAnswered, RequestFailure } from '../requests/send';
import type { Subject } from './changes';

const MAYBE_SAVED = 'No answer came. It may have been saved: try again, and the app checks that first.';
/** For a write that can't be looked up. */
const MAYBE_SENT = 'No answer came. It may have been saved: the app asks before it sends it a second time.';

/** Milliseconds until the app looks again for a write without an answer: it can reach the service late. */
const LATE = 20_000;

/** What the app finds when it looks for a write. */
export type Finding =
  /** It is stored. Its step goes on with this reply. */
  | { is: 'stored'; reply: unknown }
  /** It isn't stored, or not yet. */
  | { is: 'missing' }
  /** Nobody can tell. */
  | { is: 'unclear' };

/** A write that got no clear answer. */
export interface Doubt {
  kind: string;
  about: Subject;
  entries: string;
  /** Whether a further write of its kind takes its place. */
  isReplaced: boolean;
  look: () => Promise<Finding>;
  /** Does what follows once it is stored, and tells the screens. */
  tell: () => void;
  /** What the user reads if it is stored after all. */
  news: string;
  /** What the user has read about it so far: that it wasn't saved, or later that it was. */
  told?: 'missing' | 'stored';
}

const unclear = (reason: string) => new RequestFailure(0, 'Unclear', { USER_DATA: reason });

/** Whether nobody can tell yet if a write is stored. What else belongs to its record then has to wait. */
export const isUnclear = (failure: unknown) =>
  failure instanceof RequestFailure && failure.statusText === 'Unclear';

/** Looks whether a write is stored, and gives `otherwise` if the look fails. */
const isStored = async (doubt: Doubt | undefined, otherwise: boolean) =>
  doubt?.look().then(
    ({ is }) => is === 'stored',
    () => otherwise,
  ) ?? false;

/** Remembers the last write of each kind if it got no clear answer, and finds out whether it is stored. */
@Injectable({ providedIn: 'root' })
export class Doubts {
  private readonly http = inject(HttpHelper);
  private readonly toasts = inject(Toasts);
  private readonly open = new Map<string, Doubt>();
  /** Writes that turned out to be stored, and that the user is correcting, which can take several tries. */
  private readonly corrected = new Map<string, Doubt>();

  /** The last write of a kind, if it got no clear answer. */
  of(kind: string, about: Subject): Doubt | undefined {
    return this.open.get(this.keyOf(kind, about));
  }

  /** After a write without a clear answer: gives the reply to go on with if it is stored, or else rejects. */
  async findOut(doubt: Doubt, failure: unknown): Promise<unknown> {
    this.open.set(this.keyOf(doubt.kind, doubt.about), doubt);
    this.lookLater(doubt);
    const finding = await this.lookFor(doubt);
    if (finding.is === 'stored') return finding.reply;
    if (finding.is === 'unclear') throw unclear(doubt.isReplaced ? MAYBE_SAVED : MAYBE_SENT);
    doubt.told ??= 'missing';
    throw failure;
  }

  /** Looks whether a write is stored. If that fails, the user reads that it may be, unless it was missing before. */
  async lookFor({ look, told }: Doubt): Promise<Finding> {
    try {
      return await look();
    } catch (failure) {
      throw told === 'missing' ? failure : unclear(MAYBE_SAVED);
    }
  }

  /** Ends the doubt about a write that is stored. If the next one replaces it, that is a correction. */
  settle(kind: string, about: Subject): void {
    const key = this.keyOf(kind, about);
    const doubt = this.open.get(key);
    if (doubt?.isReplaced) this.corrected.set(key, doubt);
    this.open.delete(key);
  }

  /** Forgets all earlier tries, once a write of their kind is stored. */
  forget(kind: string, about: Subject): void {
    this.open.delete(this.keyOf(kind, about));
    this.corrected.delete(this.keyOf(kind, about));
  }

  /** Whether the user is correcting a write that is still stored. */
  async isCorrecting(kind: string, about: Subject): Promise<boolean> {
    return isStored(this.corrected.get(this.keyOf(kind, about)), false);
  }

  /** Whether the stored record of a kind is an earlier try of this user, who may still correct it. */
  async canCorrect(kind: string, about: Subject): Promise<boolean> {
    const key = this.keyOf(kind, about);
    // If the look fails, the next try finds out.
    const own = [this.open.get(key), this.corrected.get(key)].map((doubt) => isStored(doubt, true));
    return (await Promise.all(own)).includes(true);
  }

  /** Looks for a write again later, until there is an answer or the next try has looked. */
  private lookLater(doubt: Doubt): void {
    const toasts = this.toasts.of(doubt.about);
    const isOpen = () => this.of(doubt.kind, doubt.about) === doubt;
    setTimeout(async () => {
      if (!isOpen()) return;
      const finding = await doubt.look().catch((failure: unknown) => {
        if (!hasAnswered(failure)) this.lookLater(doubt);
      });
      if (finding?.is !== 'stored' || !isOpen()) return;
      doubt.told = 'stored';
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
