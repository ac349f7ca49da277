import { inject, signal } from '@angular/core';
import { PopoverService } from '@services/navigation/popover.service';
import { LEADS } from '@services/records/leads/lead-changes';
import { rowsOf } from '@services/requests/answers';
import { arrayFilter, rowsContaining } from '@services/values/sorting';
import { followWrites } from '@services/writes/follow';
import { PagedRows } from './paged-rows';
export const PAGE_SIZE = 50;
const SEARCHED = ['CUSTOMER_NAME', 'SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'SQ_NAME', 'CRM_LEAD_NUMBER'];
/** A paged list of leads, which can be sorted and searched. Create it in an injection context. */
export class PagedLeads extends PagedRows {
    options;
    popovers = inject(PopoverService);
    /** The rows as they were loaded, whatever was sorted or left out since. */
    leadListFilter = [];
    selectedFilter = 'date';
    /** What the text was last searched in. Rows that arrive later are searched too, so that they agree with the text. */
    search;
    searchText = signal('');
    constructor(fetchPage, options) {
        super({
            pageSize: PAGE_SIZE,
            fetchPage: async (page) => {
                const reply = await fetchPage((page - 1) * PAGE_SIZE);
                return { rows: rowsOf(options.row)(reply), total: Number(reply?.TOTAL_LEAD_COUNT ?? 0) };
            },
        });
        this.options = options;
        followWrites(() => LEADS, () => this.reload({ withLoader: false }));
    }
    /** Forgets the search and the rows, and loads the first page. */
    restart() {
        this.searchText.set('');
        this.search = undefined;
        this.leadListFilter = [];
        return super.restart();
    }
    reload({ withLoader = true } = {}) {
        if (typeof this.search === 'function')
            return this.showResults(this.search, withLoader);
        return super.reload({ withLoader });
    }
    /** The search box was emptied. A text that was only typed has left all rows there. */
    async endSearch() {
        if (!this.search)
            return;
        this.search = undefined;
        await this.reload();
    }
    leadWasLost() {
        this.selectedFilter = 'date';
    }
    /** Asks for an order, which holds until the next load. */
    async filterPopOver(tap) {
        this.selectedFilter = await this.popovers.openFilterPopover(tap, this.selectedFilter);
        this.rows.update((shown) => arrayFilter(this.selectedFilter, shown));
    }
    /** Shows the rows of a search in place of the pages. */
    async showResults(search, withLoader = true) {
        this.search = search;
        const results = search().then((reply) => ({ rows: rowsOf(this.options.row)(reply) }));
        const reply = await this.replaceRows(results, withLoader, () => this.showResults(search));
        if (typeof reply !== 'string')
            this.leadListFilter = reply.rows;
    }
    /** Searches the loaded rows. The end of the list comes into sight then, which must not load more. */
    narrow() {
        this.search = 'loaded rows';
        if (this.retry())
            return;
        const text = this.searchText().trim();
        this.show(rowsContaining(this.leadListFilter, SEARCHED, text));
        if (['possible', 'paused'].includes(this.more()))
            this.more.set(text ? 'paused' : 'possible');
    }
    arrived(loaded, how) {
        this.leadListFilter = how === 'appended' ? [...this.leadListFilter, ...loaded] : loaded;
        if (this.search && this.searchText().trim())
            this.narrow();
    }
}
