import { computed, inject, signal } from '@angular/core';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Dialogs } from '@services/feedback/dialogs';
import { type SiteOrder, sitesContaining, sortedSites } from './site-order';

/**
 * The loaded sites of a list, with its search and its sort order. A screen gives each reply to `take`, shows
 * `shown`, and has `<app-list-tools>` in its header and `<app-list-search>` at the top of its page.
 */
export class SiteSelection {
  private readonly dialogs = inject(Dialogs);
  private readonly loaded = signal<readonly SiteRecord[] | undefined>(undefined);
  /** What the search has found. It is sorted anew only when the search runs again. */
  private readonly found = signal<readonly SiteRecord[] | undefined>(undefined);
  private selectedFilter?: SiteOrder;

  /** The sites to show. Absent until the first list has come. */
  readonly shown = computed(() => this.found() ?? this.loaded());
  readonly showSearchBarFlag = signal(false);
  readonly searchVal = signal('');

  constructor(private readonly orders: readonly SiteOrder[] = ['Name', 'Date']) {}

  /**
   * Takes a reply, and keeps the user's sort order and search. With `pinnedTo`, the first reply opens the
   * search with that site id.
   */
  take(sites: readonly SiteRecord[], pinnedTo?: string): void {
    if (pinnedTo !== undefined && !this.loaded()) {
      this.searchVal.set(pinnedTo);
      this.showSearchBarFlag.set(true);
    }
    this.loaded.set(this.selectedFilter ? sortedSites(sites, this.selectedFilter) : sites);
    this.searchNow(this.searchVal());
  }

  /** Takes some sites off the list. The search and the order stay. */
  leaveOut(hasLeft: (site: SiteRecord) => boolean): void {
    for (const list of [this.loaded, this.found])
      list.update((sites) => sites?.filter((site) => !hasLeft(site)));
  }

  searchNow(text: string): void {
    const sites = this.loaded();
    this.searchVal.set(text);
    this.found.set(sites && text.trim() ? sitesContaining(sites, text) : undefined);
  }

  showSearchBar(): void {
    this.showSearchBarFlag.update((isShown) => !isShown);
    this.searchVal.set('');
    this.found.set(undefined);
  }

  async showFilterPopup(): Promise<void> {
    const options = this.orders.map((value) => ({
      value,
      label: value === 'Date' ? 'Creation Date' : value,
    }));
    const chosen = this.selectedFilter ?? 'Date';
    const order = (await this.dialogs.choose({
      title: 'Sort By',
      options,
      chosen,
      submit: 'Sort',
    })) as SiteOrder;
    if (!order) return;
    this.selectedFilter = order;
    this.loaded.update((sites) => sites && sortedSites(sites, order));
  }
}
