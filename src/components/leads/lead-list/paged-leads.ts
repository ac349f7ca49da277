import { inject, signal } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { followWrites } from '@services/navigation/follow-writes';
import { PopoverService } from '@services/openers/popover.service';
import type { LeadInfo } from '@services/records/leads/lead';
import { rowsOf } from '@services/requests/answers';
import type { Kind } from '@services/requests/reader';
import type { ApiResponse } from '@services/requests/replies';
import { arrayFilter, rowsContaining, type SortChoice } from '@services/values/sorting';
import { LEADS } from '@services/writes/changes';
import { SHORTEST_SEARCH } from '../../ui/form/search-box.component';
import { PagedRows } from './paged-rows';

export const PAGE_SIZE = 50;

const SEARCHED = ['CUSTOMER_NAME', 'SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'SQ_NAME', 'CRM_LEAD_NUMBER'] as const;

/** A reply with leads. `SUCCESS` isn't checked, as a list without (more) rows can come as a refusal. */
type Reply = ApiResponse;

/** A paged list of leads, which can be sorted and searched. Create it in an injection context. */
export class PagedLeads<Row extends LeadInfo = LeadInfo> extends PagedRows<Row> {
  private readonly popovers = inject(PopoverService);
  /** All loaded rows in their original order, also those that a search hides. */
  private leadListFilter: Row[] = [];
  private selectedFilter: SortChoice = 'date';
  /**
   * The current search: `by` a request to the service, or otherwise in the loaded rows. It also applies to
   * rows that arrive later.
   */
  private search?: { text: string; by?: (text: string) => Promise<Reply> };

  readonly searchText = signal('');

  constructor(
    fetchPage: (offset: number) => Promise<Reply>,
    private readonly row: Kind<Row>,
  ) {
    super({
      pageSize: PAGE_SIZE,
      fetchPage: async (page) => {
        const reply = await fetchPage((page - 1) * PAGE_SIZE);
        return { rows: rowsOf(row)(reply), total: Number(reply?.TOTAL_LEAD_COUNT ?? 0) };
      },
      triesAgain: () => {
        const text = this.searchText().trim();
        if (this.search && (!this.search.by || text.length >= SHORTEST_SEARCH)) this.search.text = text;
      },
    });
    followWrites(
      LEADS,
      () => this.reload({ quietly: true }),
      // A phone's long list isn't reloaded just because it is old: the user would lose the place in it.
      () => isPlatformNative && this.currentPage() > 1,
    );
  }

  /** Forgets the search and the rows, and loads the first page. */
  override restart(): Promise<void> {
    this.searchText.set('');
    this.search = undefined;
    this.leadListFilter = [];
    return super.restart();
  }

  override reload({ quietly = false } = {}): Promise<void> {
    if (this.search?.by) return this.showResults(this.search.by, this.search.text, quietly);
    return super.reload({ quietly });
  }

  /** Shows another page. A search that is still running isn't dropped: its rows show when they arrive. */
  override showPage(page: number): Promise<void> {
    return super.showPage(page, !this.search?.by);
  }

  /**
   * Call it when the search box was emptied. It only reloads after a search, as a text that was merely typed
   * has hidden no rows.
   */
  async endSearch(): Promise<void> {
    if (!this.search) return;
    this.search = undefined;
    await this.reload();
  }

  leadWasLost(): void {
    this.selectedFilter = 'date';
  }

  /** Lets the user choose an order for the rows, which lasts until the next load. */
  async filterPopOver(tap: Event): Promise<void> {
    this.selectedFilter = await this.popovers.openFilterPopover(tap, this.selectedFilter);
    this.rows.update((shown) => arrayFilter(this.selectedFilter, shown));
  }

  /** Searches at the service, and shows the rows that it finds in place of the pages. */
  async showResults(
    by: (text: string) => Promise<Reply>,
    text = this.searchText().trim(),
    quietly = false,
  ): Promise<void> {
    this.search = { text, by };
    // Hides "no rows" until this search has ended, so that users notice when it finds nothing again.
    if (!quietly) this.isEmpty.set(false);
    const results = by(text).then((reply) => ({ rows: rowsOf(this.row)(reply) }));
    const reply = await this.replaceRows(results, quietly);
    if (reply !== 'superseded') this.more.set('possible');
    if (typeof reply !== 'string') this.leadListFilter = reply.rows;
  }

  /** Searches the loaded rows. The list's end then comes into sight, but must not load further pages. */
  narrow(): void {
    const text = this.searchText().trim();
    this.search = { text };
    if (!this.retry()) this.showMatches(text);
  }

  protected override arrived(loaded: Row[], how: 'replaced' | 'appended'): void {
    this.leadListFilter = how === 'appended' ? [...this.leadListFilter, ...loaded] : loaded;
    if (this.search?.text && !this.search.by) this.showMatches(this.search.text);
  }

  private showMatches(text: string): void {
    this.show(rowsContaining(this.leadListFilter, SEARCHED, text));
    if (['possible', 'paused'].includes(this.more())) this.more.set(text ? 'paused' : 'possible');
  }
}
