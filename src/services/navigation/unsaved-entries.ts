import { inject, Injectable } from '@angular/core';
import type { Dialogs } from '../feedback/dialogs';
import { screenOf, SendingScreens } from '../feedback/sending-screens';
import { UnsentFiles } from '../files/unsent-files';

export interface Entries {
  /** The part of a screen or overlay that holds them. */
  owner: HTMLElement;
  exist: () => boolean;
  discard?: () => unknown;
  /** For what stays while the person looks elsewhere: what is asked in place of the usual when its screen closes. */
  question?: () => string;
  /** By this, a step says that it sends them. */
  draft?: object;
}

export interface Leaving {
  /** Not only covered by another screen, which leaves notes and queries as they are. */
  closes?: boolean;
  /** The drafts that the step sends with which the person leaves. It ends in time, so nothing is dropped here. */
  takesAlong?: readonly object[];
}

export const DISCARD = 'Do you want to discard the changes?';
const STILL_SENDING =
  'A step is still on its way, and what you have typed here may be lost. Do you want to leave anyway?';
const NOT_SENT = 'Not everything that you have typed here goes along with this step.';

/** What has been typed and not saved yet, on all screens and in all overlays. */
@Injectable({ providedIn: 'root' })
export class UnsavedEntries {
  private readonly sending = inject(SendingScreens);
  private readonly unsent = inject(UnsentFiles);
  private readonly all = new Set<Entries>();

  /** Gives the function that forgets them. */
  add(entries: Entries): () => void {
    this.all.add(entries);
    return () => this.all.delete(entries);
  }

  /** What a logout or a closed window would lose, as lines before its question. */
  warning(): string[] {
    const isTyped = [...this.all].some(({ exist }) => exist());
    return [
      ...this.unsent.warning(),
      ...(isTyped ? ['Something that you have typed is not saved yet.'] : []),
    ];
  }

  /** Whether a screen would take something with it. */
  areOn(screen: Element): boolean {
    return (
      this.sending.isSending(screen) ||
      [...this.all].some(({ owner, exist }) => screen.contains(owner) && exist())
    );
  }

  /**
   * Whether to leave the screen or overlay around a part, whose `dialogs` ask when that would lose anything typed there.
   */
  async mayLeave(
    part: HTMLElement,
    dialogs: Dialogs,
    { closes, takesAlong }: Leaving = {},
  ): Promise<boolean> {
    // A step that takes the lead away also ends what other screens hold about it.
    const lead = takesAlong && this.sending.leadOn(part);
    const isHere = (owner: HTMLElement) =>
      screenOf(owner) === screenOf(part) || (!!lead && String(this.sending.leadOn(owner)) === String(lead));
    const lost = [...this.all].filter(
      ({ owner, exist, question, draft }) =>
        isHere(owner) && (closes || !question) && !(draft && takesAlong?.includes(draft)) && exist(),
    );
    if (!lost.length) return true;
    const isSending = this.sending.isSending(part);
    const questions = new Set(
      isSending ? [STILL_SENDING] : lost.map(({ question }) => question?.() ?? DISCARD),
    );
    for (const question of questions)
      if (!(await dialogs.ask(takesAlong ? [NOT_SENT, question] : question))) return false;
    // What is on its way must stay as it is, and a step that fails must leave what was typed.
    if (!isSending && !takesAlong) for (const { discard } of lost) discard?.();
    return true;
  }
}
