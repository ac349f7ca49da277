import { effect, inject, Injectable, signal, untracked } from '@angular/core';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';

/** Milliseconds. Who types a search hears what the last letter has found, and not what each did. */
const PAUSE = 500;
const DURATION = 5000;

/** What only a screen reader says, without moving the keyboard. `FeedbackOutlet` holds it. */
@Injectable({ providedIn: 'root' })
export class Spoken {
  private readonly text = signal('');
  private timer?: ReturnType<typeof setTimeout>;

  readonly now = this.text.asReadonly();

  /** In place of what it was about to say. */
  say(text: string): void {
    this.end();
    this.timer = setTimeout(() => {
      this.text.set(text);
      this.timer = setTimeout(() => this.end(), DURATION);
    }, PAUSE);
  }

  /** In place of the count, which comes with each new order. */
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

/** The same for how many rows a list has. That there are none, its `<app-empty-state>` says. */
export function saysCount(rows: () => number | undefined): void {
  says(() => {
    const count = rows();
    return count ? `${count} ${count === 1 ? 'entry' : 'entries'}` : '';
  });
}
