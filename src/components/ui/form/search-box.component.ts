import { Component, input, model, output } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { plainMobile } from '@services/values/patterns';
import { IconButtonComponent } from '../icon/icon-button.component';

export const SEARCH_PLACEHOLDER = 'Search here..';

/** The smallest number of characters with which the service searches. */
export const SHORTEST_SEARCH = 3;

/** The search bar of a list. */
@Component({
  selector: 'app-search-box',
  imports: [IconButtonComponent],
  host: { class: 'with-button' },
  styles: 'input::placeholder { font-size: var(--text-normal); }',
  template: `
    <input
      #box
      role="searchbox"
      aria-label="Search"
      enterkeyhint="search"
      autocomplete="off"
      autocorrect="off"
      spellcheck="false"
      [placeholder]="placeholder()"
      [value]="text()"
      (input)="search(box.value)"
      (keydown.enter)="enter.emit(); isPlatformNative && (canSearch() || !text()) && box.blur()"
    />
    @if (text()) {
      <button appIconButton="close" label="Clear search" (click)="search(''); box.focus()"></button>
    }
  `,
})
export class SearchBoxComponent {
  readonly text = model('');
  readonly placeholder = input(SEARCH_PLACEHOLDER);
  /** Whether the text is long enough to search. If not, Enter leaves a phone's keyboard open to type the rest. */
  readonly canSearch = input(true);
  readonly enter = output();
  /** Emits when the text was emptied, in whatever way. The host then shows the whole list again. */
  readonly cleared = output();

  /** On a phone, Enter also closes the keyboard, which would otherwise cover the results. */
  protected readonly isPlatformNative = isPlatformNative;

  protected search(text: string): void {
    const wasFilled = !!this.text().trim();
    // Turns a phone number into the form in which the services store it.
    this.text.set(plainMobile(text));
    if (wasFilled && !text.trim()) this.cleared.emit();
  }
}
