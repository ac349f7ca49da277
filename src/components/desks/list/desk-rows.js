import { computed, inject, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { rowsContaining } from '@services/values/sorting';
import { comparing } from './desk-columns';
/** The rows of a desk, which come all at once and are searched, sorted and paged here. */
export class DeskRows {
    loader = inject(Loader);
    toasts = inject(Toasts);
    source;
    wantedPage = signal(1);
    /** All that came with the last reply. */
    leadListFilter = [];
    /** One direction for all columns: each sort turns it round. */
    sortArray = false;
    loads = 0;
    searchText = signal('');
    pages;
    noOfPage = signal(0);
    /** After search and sort. */
    leadList = signal([]);
    isEmpty = signal(false);
    hasFailed = signal(false);
    sorted = signal(undefined);
    total = computed(() => this.leadList().length);
    /** Never beyond the last page that has rows. */
    page = computed(() => Math.min(this.wantedPage(), Math.ceil(this.total() / this.noOfPage()) || 1));
    shown = computed(() => this.leadList().slice((this.page() - 1) * this.noOfPage(), this.page() * this.noOfPage()));
    constructor(source) {
        this.source = source;
        this.pages = source.pageSizes;
        this.noOfPage.set(source.pageSizes[0]);
    }
    /** What comes is searched like the rows before. After a failure these stay. */
    async getAllLeads() {
        const load = ++this.loads;
        const rows = await this.loader
            .during(this.source.read())
            .catch((failure) => this.toasts.showFailure(failure));
        if (load !== this.loads)
            return;
        this.hasFailed.set(!rows);
        if (!rows)
            return;
        this.leadListFilter = rows;
        const found = this.found();
        this.list(found, !found.length);
        this.sorted.set(undefined);
    }
    searchLeads(text) {
        this.searchText.set(text);
        const found = this.found();
        this.list(found, this.isSearched && !found.length);
        if (this.source.defaultView)
            this.sorted.set(undefined);
        if (!this.isSearched)
            return;
        this.noOfPage.set(this.source.pageSizes[0]);
        this.wantedPage.set(1);
    }
    sortByValue(column) {
        this.sortArray = !this.sortArray;
        if (column.sort === 'none')
            return;
        const compare = comparing(column);
        const direction = this.sortArray ? 1 : -1;
        this.leadList.update((rows) => rows.toSorted((one, other) => compare(one, other) * direction));
        if (!this.isSearched && !this.source.defaultView)
            this.leadListFilter = this.leadList();
        this.sorted.set({ heading: column.heading, order: this.sortArray ? 'ascending' : 'descending' });
    }
    remove(isGone) {
        if (!this.leadListFilter.some(isGone))
            return;
        this.leadListFilter = this.leadListFilter.filter((row) => !isGone(row));
        const rows = this.leadList().filter((row) => !isGone(row));
        this.list(rows, !rows.length);
    }
    showPage(page) {
        this.wantedPage.set(page);
    }
    setPageSize(size) {
        this.noOfPage.set(size);
        this.wantedPage.set(this.page());
    }
    get isSearched() {
        return !!this.searchText().trim();
    }
    found() {
        const { defaultView = (rows) => rows, searched } = this.source;
        if (!this.isSearched)
            return defaultView(this.leadListFilter);
        return rowsContaining(this.leadListFilter, searched, this.searchText());
    }
    list(rows, isEmpty) {
        this.leadList.set(rows);
        this.isEmpty.set(isEmpty);
        this.wantedPage.set(this.page());
    }
}
