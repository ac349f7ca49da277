import { Component, computed, inject, input, model, output } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { IconComponent } from '../icon/icon.component';
import { SEARCH_PLACEHOLDER, SearchBoxComponent, SHORTEST_SEARCH } from './search-box.component';

/**
 * A search bar with a button to start the search. If the text is too short, a toast says so. Its content
 * stands in the same row.
 */
@Component({
  selector: 'app-search-row',
  imports: [IconComponent, SearchBoxComponent],
  host: { class: 'search-row' },
  template: `
    <app-search-box
      [placeholder]="placeholder()"
      [canSearch]="canSearch() || !enterSearches()"
      [(text)]="text"
      (enter)="handleKeyPress()"
      (cleared)="cleared.emit()"
    />
    <button
      type="button"
      class="button primary"
      aria-label="Search"
      [attr.aria-disabled]="!canSearch() || null"
      (click)="search()"
    >
      <app-icon name="search" />
    </button>
    <ng-content />
  `,
})
export class SearchRowComponent {
  readonly text = model('');
  readonly placeholder = input(SEARCH_PLACEHOLDER);
  readonly enterSearches = input(true);
  readonly asked = output();
  readonly cleared = output();

  private readonly toasts = inject(Toasts);

  protected readonly canSearch = computed(() => this.text().trim().length >= SHORTEST_SEARCH);

  protected handleKeyPress(): void {
    if (this.enterSearches()) this.search();
  }

  protected search(): void {
    if (this.canSearch()) this.asked.emit();
    else this.toasts.showToast('Please enter atleast 3 characters to search.!');
  }
}
