import { ElementRef, inject, signal } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import type { LeadInfo } from '@services/records/lead';
import { concerns, isLost, moves, onLeadStored } from '@services/records/lead-changes';
import { type ApiResponse, rows } from '@services/requests/replies';
import { arrayFilter, rowsContaining, type SortChoice } from '@services/values/sorting';

export const PAGE_SIZE = 50;

const SEARCHED = ['CUSTOMER_NAME', 'SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'SQ_NAME', 'CRM_LEAD_NUMBER'] as const;

/** Its `SUCCESS` isn't asked: a list that has nothing (more) to give may well answer with a refusal. */
type Reply<Row> = ApiResponse<Row[]>;

/**
 * A list of leads that comes a page at a time: the phone appends pages, a browser shows one.
 * It has no view of its own; `PagingComponent` draws its controls. Create it in an injection context.
 */
export class PagedLeads<Row extends LeadInfo = LeadInfo> {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly popovers = inject(PopoverService);
  /** Counts the loads that replace the rows, so that the late reply of an earlier one can be dropped. */
  private generation = 0;
  /** The rows as they were loaded, whatever was sorted or left out since. */
  private leadListFilter: Row[] = [];
  private selectedFilter: SortChoice = 'date';

  readonly searchText = signal('');
  readonly rows = signal<Row[]>([]);
  /** True once a load has ended without rows. */
  readonly isEmpty = signal(false);
  /** There when a load or a search got no answer, and repeats it. */
  readonly retry = signal<(() => Promise<void>) | undefined>(undefined);
  /** Absent while there is nothing to page through, as after a search. */
  readonly totalItems = signal<number | undefined>(undefined);
  /** In a browser the page shown; on the phone the last one appended. */
  readonly currentPage = signal(1);
  readonly more = signal<'possible' | 'loading' | 'failed' | 'paused' | 'exhausted'>('possible');

  /** With `keepsSearch`, the text in the search box also holds for rows that arrive later. */
  constructor(
    private readonly fetchPage: (offset: number) => Promise<Reply<Row>>,
    private readonly options: { keepsSearch?: boolean } = {},
  ) {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const navigation = inject(Navigation);
    // A move whose reply comes after Back has led here. The list hears of a loss from its own modal.
    onLeadStored((change) => {
      const hasLeft = this.rows().some((row) => concerns(change, row) && moves(change, row));
      if (hasLeft && !isLost(change) && navigation.isShowing(host)) void this.reload({ withLoader: false });
    });
  }

  /** Forgets the search and the rows, and loads the first page. */
  restart(): Promise<void> {
    this.searchText.set('');
    this.leadListFilter = [];
    this.rows.set([]);
    this.isEmpty.set(false);
    this.retry.set(undefined);
    return this.load(1);
  }

  /** After a change to a row: a browser stays on its page, the phone starts from the first row. */
  reload({ withLoader = true } = {}): Promise<void> {
    return this.load(isPlatformNative ? 1 : this.currentPage(), withLoader);
  }

  leadWasLost(): Promise<void> {
    this.selectedFilter = 'date';
    return this.reload();
  }

  /** Asks for an order, which holds until the next load. */
  async filterPopOver(tap: Event): Promise<void> {
    this.selectedFilter = await this.popovers.openFilterPopover(tap, this.selectedFilter);
    this.rows.update((shown) => arrayFilter(this.selectedFilter, shown));
  }

  /** Shows the rows of a search in place of the pages. */
  async showResults(search: () => Promise<Reply<Row>>): Promise<void> {
    const reply = await this.replaceRows(search(), true, () => this.showResults(search));
    if (typeof reply !== 'string') this.totalItems.set(undefined);
  }

  /** Searches the loaded rows. The end of the list comes into sight then, which must not load more. */
  narrow(): void {
    if (this.retry()) return;
    const text = this.searchText().trim();
    this.show(rowsContaining(this.leadListFilter, SEARCHED, text));
    if (['possible', 'paused'].includes(this.more())) this.more.set(text ? 'paused' : 'possible');
  }

  /** A browser's page change. If it fails, the page that is shown stays. */
  async showPage(page: number): Promise<void> {
    this.generation++;
    const reply = await this.receive(this.fetchPage(offsetOf(page)), true);
    if (typeof reply === 'string') return;
    this.currentPage.set(page);
    this.leadListFilter = rows(reply);
    this.show(rows(reply));
    this.keepSearch();
  }

  /** The phone's next page. If it fails, the rows stay and the same page is asked for next time. */
  async loadMore(): Promise<void> {
    if (this.more() === 'loading' || this.more() === 'exhausted') return;
    this.more.set('loading');
    const page = this.currentPage() + 1;
    const reply = await this.receive(this.fetchPage(offsetOf(page)), true);
    if (reply === 'superseded') return;
    if (reply === 'failed') return this.more.set('failed');
    this.currentPage.set(page);
    this.leadListFilter = [...this.leadListFilter, ...rows(reply)];
    this.show([...this.rows(), ...rows(reply)]);
    this.more.set(rows(reply).length ? 'possible' : 'exhausted');
    this.keepSearch();
  }

  private async load(page: number, withLoader = true): Promise<void> {
    this.currentPage.set(page);
    this.more.set('loading');
    const reply = await this.replaceRows(this.fetchPage(offsetOf(page)), withLoader, () => this.load(page));
    if (reply === 'superseded') return;
    this.more.set('possible');
    if (reply === 'failed') return;
    this.totalItems.set(Number(reply?.TOTAL_LEAD_COUNT ?? 0));
    this.keepSearch();
  }

  private keepSearch(): void {
    if (this.options.keepsSearch && this.searchText().trim()) this.narrow();
  }

  private async replaceRows(request: Promise<Reply<Row>>, withLoader: boolean, retry: () => Promise<void>) {
    this.generation++;
    const reply = await this.receive(request, withLoader);
    if (reply === 'superseded') return reply;
    if (reply === 'failed') {
      this.rows.set([]);
      this.isEmpty.set(false);
      this.retry.set(retry);
    } else {
      this.leadListFilter = rows(reply);
      this.show(rows(reply));
    }
    return reply;
  }

  private async receive(request: Promise<Reply<Row>>, withLoader: boolean) {
    const { generation } = this;
    try {
      const reply = await (withLoader ? this.loader.during(request) : request);
      return generation === this.generation ? reply : 'superseded';
    } catch (failure) {
      if (generation !== this.generation) return 'superseded';
      this.toasts.showFailure(failure);
      return 'failed';
    }
  }

  private show(loaded: Row[]): void {
    this.retry.set(undefined);
    this.rows.set(loaded);
    this.isEmpty.set(!loaded.length);
  }
}

const offsetOf = (page: number) => (page - 1) * PAGE_SIZE;
