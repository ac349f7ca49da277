import { Directive, input } from '@angular/core';

/** Lets the arrow keys move the focus from one of an element's buttons to the next. */
@Directive({ selector: '[appArrowKeys]', host: { '(keydown)': 'move($event)' } })
export class ArrowKeysDirective {
  /** For buttons in several rows: the number in each row, so that up and down move by a row. */
  readonly appArrowKeys = input(0);

  protected move(event: KeyboardEvent): void {
    const row = this.appArrowKeys();
    const step = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -row, ArrowDown: row }[event.key];
    const buttons = [...(event.currentTarget as HTMLElement).querySelectorAll('button')];
    const from = buttons.indexOf(event.target as HTMLButtonElement);
    // With another key, they are the browser's own, such as Alt and left for Back.
    if (!step || from < 0 || event.altKey || event.ctrlKey || event.metaKey || event.shiftKey) return;
    event.preventDefault();
    buttons[from + step]?.focus();
  }
}
