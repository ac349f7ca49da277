import { computed, inject, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Spoken } from '@services/feedback/spoken';
import { Toasts } from '@services/feedback/toasts';
import { rowsContaining } from '@services/values/sorting';
import { comparing, type DeskColumn } from './desk-columns';

export interface DeskSource<Row> {
  read: () => Promise<Row[]>;
  searched: readonly (keyof Row)[];
  /** The page sizes to choose from. The first is used at the start, and again after each search. */
  pageSizes: readonly [number, ...number[]];
  /** Picks and orders the rows for an empty search. A sort by column then lasts until the next search. */
  defaultView?: (rows: Row[]) => Row[];
}

/** What the paging bar shows and does. */
export interface DeskPaging {
  page(): number;
  total(): number;
  noOfPage(): number;
  showPage(page: number): void;
  /** The page sizes to choose from. Without them the size is fixed. */
  pages?: readonly number[];
  setPageSize?(size: number): void;
}

/**
 * The rows of a desk. They are loaded all at once, and searched, sorted and paged here. `ServerPages` is for
 * a service that sends one page at a time.
 */
export class DeskRows<Row> implements DeskPaging {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly spoken = inject(Spoken);
  private readonly source: DeskSource<Row>;
  private readonly wantedPage = signal(1);
  /** All rows of the last reply, whatever is searched. */
  private leadListFilter: Row[] = [];
  /** The direction of the last sort. All columns share it, and each tap on a heading reverses it. */
  private sortArray = false;
  private loads = 0;

  readonly searchText = signal('');
  readonly pages: readonly number[];
  readonly noOfPage = signal(0);
  /** The rows that the search has found, in their order, on all pages. */
  readonly leadList = signal<Row[]>([]);
  readonly isEmpty = signal(false);
  readonly hasFailed = signal(false);
  readonly sorted = signal<{ column: DeskColumn<Row>; ascends: boolean } | undefined>(undefined);
  readonly total = computed(() => this.leadList().length);
  /** The number of the page that is shown, which is never beyond the last page with rows. */
  readonly page = computed(() => Math.min(this.wantedPage(), Math.ceil(this.total() / this.noOfPage()) || 1));
  readonly shown = computed(() =>
    this.leadList().slice((this.page() - 1) * this.noOfPage(), this.page() * this.noOfPage()),
  );

  constructor(source: DeskSource<Row>) {
    this.source = source;
    this.pages = source.pageSizes;
    this.noOfPage.set(source.pageSizes[0]);
  }

  /** Loads the rows, and applies the current search and order to them. After a failure the old rows stay. */
  async getAllLeads(): Promise<void> {
    const load = ++this.loads;
    const rows = await this.loader
      .during(this.source.read())
      .catch((failure: unknown) => this.toasts.showFailure(failure));
    if (load !== this.loads) return;
    this.hasFailed.set(!rows);
    if (!rows) return;
    this.leadListFilter = this.inOrder(rows);
    const found = this.inOrder(this.found());
    this.list(found, !found.length);
  }

  searchLeads(text: string): void {
    this.searchText.set(text);
    if (this.source.defaultView) this.sorted.set(undefined);
    const found = this.inOrder(this.found());
    this.list(found, this.isSearched && !found.length);
    if (!this.isSearched) return;
    this.noOfPage.set(this.source.pageSizes[0]);
    this.wantedPage.set(1);
  }

  sortByValue(column: DeskColumn<Row>): void {
    this.sortArray = !this.sortArray;
    if (column.sort === 'none') return;
    this.sorted.set({ column, ascends: this.sortArray });
    this.spoken.sayOrder(column.heading, this.sortArray);
    this.leadList.update((rows) => this.inOrder(rows));
    if (!this.isSearched && !this.source.defaultView) this.leadListFilter = this.leadList();
  }

  remove(isGone: (row: Row) => boolean): void {
    if (!this.leadListFilter.some(isGone)) return;
    this.leadListFilter = this.leadListFilter.filter((row) => !isGone(row));
    const rows = this.leadList().filter((row) => !isGone(row));
    this.list(rows, !rows.length);
  }

  showPage(page: number): void {
    this.wantedPage.set(page);
  }

  setPageSize(size: number): void {
    this.noOfPage.set(size);
    this.wantedPage.set(this.page());
  }

  private get isSearched(): boolean {
    return !!this.searchText().trim();
  }

  private inOrder(rows: Row[]): Row[] {
    const sorted = this.sorted();
    if (!sorted) return rows;
    const compare = comparing(sorted.column);
    return rows.toSorted((one, other) => compare(one, other) * (sorted.ascends ? 1 : -1));
  }

  private found(): Row[] {
    const { defaultView = (rows: Row[]) => rows, searched } = this.source;
    if (!this.isSearched) return defaultView(this.leadListFilter);
    return rowsContaining(this.leadListFilter, searched, this.searchText());
  }

  private list(rows: Row[], isEmpty: boolean): void {
    this.leadList.set(rows);
    this.isEmpty.set(isEmpty);
    this.wantedPage.set(this.page());
  }
}
