import { inject, Injectable } from '@angular/core';
import type { OpenView } from './open-view';
import { areAboutSame, OpenViews } from './open-views';
import { UnsentFiles } from './unsent-files';

export interface Entries {
  /** The screen or overlay that holds them. */
  owner: OpenView;
  exist: () => boolean;
  /** What they are, as people read it, for a step that leaves them behind: "the payment". */
  name?: string;
  discard?: () => unknown;
  /** For what stays while the person looks elsewhere: what is asked in place of the usual when its screen closes. */
  question?: () => string;
  /** By this, a step says that it sends them. */
  draft?: object;
}

/** The dialogs of the screen or overlay that is left. */
interface Asks {
  ask(message: string | string[]): Promise<boolean | undefined>;
}

export interface Leaving {
  /** Not only covered by another screen, which leaves notes and queries as they are. */
  closes?: boolean;
  /** For a step that takes the lead away: the drafts that it sends. The others are asked about, but stay, as it can fail. */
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
  areIn(screen: OpenView): boolean {
    return (
      this.views.isSending(screen) || [...this.all].some(({ owner, exist }) => owner === screen && exist())
    );
  }

  /** Whether to leave a screen or overlay, whose `dialogs` ask when that would lose anything typed there. */
  async mayLeave(view: OpenView, dialogs: Asks, { closes, takesAlong }: Leaving = {}): Promise<boolean> {
    // A step that takes the lead away also ends what other screens hold about it.
    const isHere = (owner: OpenView) => owner === view || (!!takesAlong && areAboutSame(owner, view));
    const lost = [...this.all].filter(
      ({ owner, exist, question, draft }) =>
        isHere(owner) && (closes || !question) && !(draft && takesAlong?.includes(draft)) && exist(),
    );
    const isSending = this.views.isSending(view);
    const questionOf = ({ question }: Entries) => (isSending ? STILL_SENDING : (question?.() ?? DISCARD));
    const questions = new Set(lost.map(questionOf));
    if (closes && !takesAlong && !isSending && view.isHalfDone() && !view.hasMoved()) {
      // What is typed there is stored, or belongs to the rest.
      questions.delete(DISCARD);
      if (!questions.size) questions.add(HALF_DONE);
    }
    for (const question of questions) {
      const asked = lost.filter((entries) => questionOf(entries) === question);
      if (!(await dialogs.ask(takesAlong ? [leftBehind(asked), question] : question))) return false;
    }
    // What is on its way must stay as it is, and a step that fails must leave what was typed.
    if (!isSending && !takesAlong) for (const { discard } of lost) discard?.();
    return true;
  }

  /** After a step that leaves the screen open, but has left behind what was typed there. */
  discardIn(screen: OpenView): void {
    for (const { owner, question, discard } of this.all) if (owner === screen && !question) discard?.();
  }
}
