import { inject, signal } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';

export interface Page<Row> {
  rows: Row[];
  /** The number of rows on all pages. Left out when the rows don't come in pages, as after a search. */
  total?: number;
}

export interface PageSource<Row> {
  pageSize: number;
  /** Pages count from 1. */
  fetchPage: (page: number) => Promise<Page<Row>>;
  /** Tells the user of a failed request, in place of the usual toast. */
  failed?: (failure: unknown) => unknown;
  /** Keeps the rows on the screen when a reload fails. */
  keepsRows?: boolean;
  /** Runs before "Try again" loads the rows, as the user may have corrected the search text. */
  triesAgain?: () => void;
}

/**
 * A list that is loaded a page at a time: a phone appends each page, a browser shows one at a time.
 * `PagingComponent` shows its controls. Create it in an injection context.
 */
export class PagedRows<Row> {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  /** Counts the loads that replace the rows, so that the late reply of an earlier one can be dropped. */
  private generation = 0;
  /**
   * Whether the user waits for a load. This stays true if a quiet load takes the place of that one, so that
   * its failure is shown.
   */
  private isAwaited = false;

  readonly rows = signal<Row[]>([]);
  /** True once a load has ended without rows. */
  readonly isEmpty = signal(false);
  /** Repeats the load or search that got no answer; `undefined` if none has failed. */
  readonly retry = signal<(() => Promise<void>) | undefined>(undefined);
  /** The number of rows on all pages; `undefined` while the rows don't come in pages, as after a search. */
  readonly totalItems = signal<number | undefined>(undefined);
  /** In a browser the page that is shown, on a phone the last one that was appended. */
  readonly currentPage = signal(1);
  readonly more = signal<'possible' | 'loading' | 'failed' | 'paused' | 'exhausted'>('possible');

  constructor(private readonly source: PageSource<Row>) {}

  get pageSize(): number {
    return this.source.pageSize;
  }

  /** Forgets the rows, and loads the first page. */
  restart(): Promise<void> {
    this.rows.set([]);
    this.isEmpty.set(false);
    this.retry.set(undefined);
    return this.load(1);
  }

  /**
   * Loads the current page again in a browser, and the first one on a phone. A read that the user hasn't
   * asked for runs `quietly`: without a loader, and the rows stay if it fails.
   */
  reload({ quietly = false } = {}): Promise<void> {
    return this.load(isPlatformNative ? 1 : this.currentPage(), quietly);
  }

  /** Shows another page, in a browser. If that fails, the current page stays. */
  async showPage(page: number, takesOver = true): Promise<void> {
    if (takesOver) this.generation++;
    const reply = await this.receive(this.source.fetchPage(page));
    if (typeof reply === 'string') return;
    if (takesOver) this.isAwaited = false;
    this.currentPage.set(page);
    this.show(reply.rows);
    this.arrived?.(reply.rows, 'replaced');
  }

  /** Appends the next page, on a phone. If that fails, the rows stay, and the next call tries it again. */
  async loadMore(): Promise<void> {
    if (this.more() === 'loading' || this.more() === 'exhausted') return;
    this.more.set('loading');
    const page = this.currentPage() + 1;
    const reply = await this.receive(this.source.fetchPage(page));
    if (reply === 'superseded') return;
    if (reply === 'failed') return this.more.set('failed');
    this.currentPage.set(page);
    this.show([...this.rows(), ...reply.rows]);
    this.more.set(reply.rows.length ? 'possible' : 'exhausted');
    this.arrived?.(reply.rows, 'appended');
  }

  /** Lets a subclass do more with a page once that is shown. */
  protected arrived?(rows: Row[], how: 'replaced' | 'appended'): void;

  private async load(page: number, quietly = false): Promise<void> {
    if (!quietly && !this.source.keepsRows) this.currentPage.set(page);
    this.more.set('loading');
    const reply = await this.replaceRows(this.source.fetchPage(page), quietly);
    if (reply === 'superseded') return;
    this.more.set('possible');
    if (reply === 'failed') return;
    this.currentPage.set(page);
    this.arrived?.(reply.rows, 'replaced');
    // Normally the end of the list loads more when it comes into sight. Without rows there is no end to see,
    // so it is done here.
    if (isPlatformNative && reply.total && !reply.rows.length) await this.loadMore();
    // If the last page has lost its only row, the page before it is shown.
    if (page > 1 && !reply.rows.length) await this.load(page - 1, quietly);
  }

  protected async replaceRows(request: Promise<Page<Row>>, quietly: boolean) {
    this.generation++;
    this.isAwaited ||= !quietly;
    const reply = await this.receive(request, quietly);
    if (reply === 'superseded') return reply;
    const { isAwaited } = this;
    this.isAwaited = false;
    // The user doesn't wait for this load, so the old rows stay instead of an error.
    if (reply === 'failed' && !isAwaited && this.rows().length) return reply;
    // Drops a next page that was requested in the meantime, as it belongs to the old rows.
    this.generation++;
    if (reply === 'failed') {
      if (!this.source.keepsRows) this.rows.set([]);
      this.isEmpty.set(false);
      this.retry.set(() => {
        this.source.triesAgain?.();
        return this.reload();
      });
    } else {
      this.totalItems.set(reply.total);
      this.show(reply.rows);
    }
    return reply;
  }

  protected show(loaded: Row[]): void {
    this.retry.set(undefined);
    this.rows.set(loaded);
    this.isEmpty.set(!loaded.length);
  }

  private async receive(request: Promise<Page<Row>>, quietly = false) {
    const { generation } = this;
    try {
      const reply = await (quietly ? request : this.loader.during(request));
      return generation === this.generation ? reply : 'superseded';
    } catch (failure) {
      if (generation !== this.generation) return 'superseded';
      if (this.source.failed) this.source.failed(failure);
      else this.toasts.showFailure(failure);
      return 'failed';
    }
  }
}
