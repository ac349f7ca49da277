import { effect, inject, Injectable, signal, untracked } from '@angular/core';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';

/** Milliseconds. During a search, only the result of the last letter is said, not that of each letter. */
const PAUSE = 500;
const DURATION = 5000;

/** Texts that only a screen reader says. They don't move the focus. `FeedbackOutlet` holds them. */
@Injectable({ providedIn: 'root' })
export class Spoken {
  private readonly text = signal('');
  private timer?: ReturnType<typeof setTimeout>;

  readonly now = this.text.asReadonly();

  /** Says a text after a short pause. It takes the place of a text that was still waiting. */
  say(text: string): void {
    this.end();
    this.timer = setTimeout(() => {
      this.text.set(text);
      this.timer = setTimeout(() => this.end(), DURATION);
    }, PAUSE);
  }

  /** Says how a list is sorted, in place of the number of its rows, which would be said after each change. */
  sayOrder(column: string, ascends: boolean): void {
    setTimeout(() => this.say(`Sorted by ${column.trim()}, ${ascends ? 'ascending' : 'descending'}`));
  }

  private end(): void {
    clearTimeout(this.timer);
    this.text.set('');
  }
}

/** Has a screen reader say a text of the view whenever it changes, as long as the view is the one on top. */
export function says(text: () => string): void {
  const [spoken, views, view] = [inject(Spoken), inject(OpenViews), inject(OpenView)];
  effect(() => {
    const words = text();
    untracked(() => words && views.top() === view && spoken.say(words));
  });
}

/** Has a screen reader say how many rows a list has. If there are none, `<app-empty-state>` says so. */
export function saysCount(rows: () => number | undefined): void {
  says(() => {
    const count = rows();
    return count ? `${count} ${count === 1 ? 'entry' : 'entries'}` : '';
  });
}
