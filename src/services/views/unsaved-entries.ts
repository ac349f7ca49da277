import { inject, Injectable } from '@angular/core';
import type { OpenView } from './open-view';
import { areAboutSame, OpenViews } from './open-views';
import { UnsentFiles } from './unsent-files';

export interface Entries {
  /** The screen or overlay that holds them. */
  owner: OpenView;
  exist: () => boolean;
  /** Their name in the question of a step that would leave them behind, such as "the payment". */
  name?: string;
  discard?: () => unknown;
  /**
   * For entries that stay while another screen covers theirs: the question that is asked, in place of the
   * usual one, when their screen closes.
   */
  question?: () => string;
  /** The draft that holds them. A step that sends them names it in `takesAlong`. */
  draft?: object;
}

/** The dialogs of the screen or overlay that the user leaves. */
interface Asks {
  askToDiscard(message: string | string[]): Promise<boolean | undefined>;
}

export interface Leaving {
  /**
   * Whether the view closes. If it is only covered by another screen, entries with a `question` of their own
   * stay, such as notes.
   */
  closes?: boolean;
  /**
   * For a step that moves the lead on: the drafts that it sends. The user is asked about all other entries,
   * which still stay, since the step can fail.
   */
  takesAlong?: readonly object[];
}

export const DISCARD = 'Do you want to discard the changes?';
const STILL_SENDING =
  'A step is still on its way, and what you have typed here may be lost. Do you want to leave anyway?';
const HALF_DONE =
  'Only a part of your last step is saved: take it again to send the rest. Do you want to leave anyway?';

function leftBehind(entries: readonly Entries[]): string {
  const names = [...new Set(entries.flatMap(({ name }) => name ?? []))];
  return names.length
    ? `This step leaves behind what you have entered here: ${names.join(', ')}.`
    : 'This step leaves behind something that you have entered for this site.';
}

/** What has been typed and not saved yet, on all screens and in all overlays. */
@Injectable({ providedIn: 'root' })
export class UnsavedEntries {
  private readonly views = inject(OpenViews);
  private readonly unsent = inject(UnsentFiles);
  private readonly all = new Set<Entries>();

  /** Adds entries that would be lost, and gives the function that removes them again. */
  add(entries: Entries): () => void {
    this.all.add(entries);
    return () => this.all.delete(entries);
  }

  /** Says what a logout or a closed window would lose, in lines that stand before its question. */
  warning(): string[] {
    const isTyped = [...this.all].some(({ exist }) => exist());
    return [
      ...this.unsent.warning(),
      ...(isTyped ? ['Something that you have typed is not saved yet.'] : []),
    ];
  }

  /** Whether closing a screen would lose something: typed entries, or a step that is being sent. */
  areIn(screen: OpenView): boolean {
    return (
      this.views.isSending(screen) || [...this.all].some(({ owner, exist }) => owner === screen && exist())
    );
  }

  /**
   * Whether the user may leave a screen or overlay. If that would lose anything typed there, its `dialogs`
   * ask first, and after a yes the entries are discarded.
   */
  async mayLeave(view: OpenView, dialogs: Asks, { closes, takesAlong }: Leaving = {}): Promise<boolean> {
    // A step that moves the lead on also ends what other screens hold about it.
    const isHere = (owner: OpenView) => owner === view || (!!takesAlong && areAboutSame(owner, view));
    const lost = [...this.all].filter(
      ({ owner, exist, question, draft }) =>
        isHere(owner) && (closes || !question) && !(draft && takesAlong?.includes(draft)) && exist(),
    );
    const isSending = this.views.isSending(view);
    const questionOf = ({ question }: Entries) => (isSending ? STILL_SENDING : (question?.() ?? DISCARD));
    const questions = new Set(lost.map(questionOf));
    if (closes && !takesAlong && !isSending && view.isHalfDone() && !view.hasMoved()) {
      // What is typed there is either stored already or part of what the step still has to send.
      questions.delete(DISCARD);
      if (!questions.size) questions.add(HALF_DONE);
    }
    for (const question of questions) {
      const asked = lost.filter((entries) => questionOf(entries) === question);
      if (!(await dialogs.askToDiscard(takesAlong ? [leftBehind(asked), question] : question))) return false;
    }
    // Entries that are being sent must stay as they are. Those that a step leaves behind must stay too, since
    // it can fail.
    if (!isSending && !takesAlong) for (const { discard } of lost) discard?.();
    return true;
  }

  /** Discards what is typed on a screen, for a step that leaves it behind although the screen stays open. */
  discardIn(screen: OpenView): void {
    for (const { owner, question, discard } of this.all) if (owner === screen && !question) discard?.();
  }
}
