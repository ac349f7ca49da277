import { computed, inject, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { sitesContaining, sortedSites } from './site-order';
/**
 * The loaded sites of a list, with its search and its sort. A screen gives each reply to `take`, shows `shown`,
 * and has `<app-list-tools>` in its header and `<app-list-search>` at the top of its page.
 */
export class SiteSelection {
    orders;
    dialogs = inject(Dialogs);
    loaded = signal(undefined);
    /** A search result keeps its order until the search runs again. */
    found = signal(undefined);
    selectedFilter = 'Date';
    pinnedTo;
    /** Absent until the first list has come. */
    shown = computed(() => this.found() ?? this.loaded());
    showSearchBarFlag = signal(false);
    searchVal = signal('');
    constructor(orders = ['Name', 'Date']) {
        this.orders = orders;
    }
    /** Shows a reply in its own order. With `pinnedTo` the search opens on that site id, and stays on it until it is emptied. */
    take(sites, { pinnedTo, keepsSearch, keepsSortChoice } = {}) {
        this.loaded.set(sites);
        this.pinnedTo = pinnedTo;
        if (!keepsSortChoice)
            this.selectedFilter = 'Date';
        if (!keepsSearch)
            this.showSearchBarFlag.set(pinnedTo !== undefined);
        this.find(pinnedTo ?? (keepsSearch ? this.searchVal() : ''));
    }
    /** Changes the sites in place of a load: search and order stay. */
    amend(change) {
        for (const list of [this.loaded, this.found])
            list.update((sites) => sites && change(sites));
    }
    searchNow(typed) {
        if (!typed.trim())
            this.pinnedTo = undefined;
        this.find(this.pinnedTo ?? typed);
    }
    find(text) {
        const sites = this.loaded();
        this.searchVal.set(text);
        this.found.set(sites && text.trim() ? sitesContaining(sites, text) : undefined);
    }
    showSearchBar() {
        this.showSearchBarFlag.update((isShown) => !isShown);
        this.searchVal.set('');
        this.found.set(undefined);
    }
    async showFilterPopup() {
        const options = this.orders.map((value) => ({
            value,
            label: value === 'Date' ? 'Creation Date' : value,
        }));
        const chosen = this.selectedFilter;
        const order = (await this.dialogs.choose({
            title: 'Sort By',
            options,
            chosen,
            submit: 'Sort',
        }));
        if (!order)
            return;
        this.selectedFilter = order;
        this.loaded.update((sites) => sites && sortedSites(sites, order));
    }
}
