import { Component, input, model, output } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { plainMobile } from '@services/values/patterns';
import { IconButtonComponent } from '../icon/icon-button.component';

export const SEARCH_PLACEHOLDER = 'Search here..';

/** So many characters a search by the service needs. */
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
      (keydown.enter)="enter.emit(); isPlatformNative && box.blur()"
    />
    @if (text()) {
      <button appIconButton="close" label="Clear search" (click)="search(''); box.focus()"></button>
    }
  `,
})
export class SearchBoxComponent {
  readonly text = model('');
  readonly placeholder = input(SEARCH_PLACEHOLDER);
  readonly enter = output();
  /** The text has gone, however it was emptied: the whole list is wanted again. */
  readonly cleared = output();

  /** There the keyboard would go on covering what is found. */
  protected readonly isPlatformNative = isPlatformNative;

  protected search(text: string): void {
    const wasFilled = !!this.text().trim();
    // A number is searched for as the services spell it.
    this.text.set(plainMobile(text));
    if (wasFilled && !text.trim()) this.cleared.emit();
  }
}
