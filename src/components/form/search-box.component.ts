import { Component, input, model, output } from '@angular/core';
import { IconButtonComponent } from '../icon/icon-button.component';

/** The services search only for three characters or more. */
export const isSearchable = (text: string) => text.trim().length >= 3;
export const SEARCH_TOO_SHORT = 'Please enter atleast 3 characters to search.!';

/** The search bar of a list. */
@Component({
  selector: 'app-search-box',
  imports: [IconButtonComponent],
  host: { class: 'with-button' },
  template: `
    <input
      #box
      role="searchbox"
      aria-label="Search"
      enterkeyhint="search"
      autocomplete="off"
      [placeholder]="placeholder()"
      [value]="text()"
      (input)="text.set(box.value)"
      (keydown.enter)="enter.emit()"
    />
    @if (text()) {
      <button appIconButton="close" label="Clear search" (click)="text.set(''); cleared.emit()"></button>
    }
  `,
})
export class SearchBoxComponent {
  readonly text = model('');
  readonly placeholder = input('Search here..');
  readonly enter = output();
  readonly cleared = output();
}
