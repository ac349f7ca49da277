import { inject, signal } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';

export interface Page<Row> {
  rows: Row[];
  /** Of all pages together. Absent when there is nothing to page through. */
  total?: number;
}

export interface PageSource<Row> {
  pageSize: number;
  /** Pages count from 1. */
  fetchPage: (page: number) => Promise<Page<Row>>;
  /** Tells a failed request in place of the usual toast. */
  failed?: (failure: unknown) => unknown;
  /** A failed reload leaves the rows that are shown. */
  keepsRows?: boolean;
  /** Comes before "Try again": what is searched for can have been corrected. */
  triesAgain?: () => void;
}

/**
 * A list that comes a page at a time: the phone appends pages, a browser shows one.
 * It has no view of its own; `PagingComponent` draws its controls. Create it in an injection context.
 */
export class PagedRows<Row> {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  /** Counts the loads that replace the rows, so that the late reply of an earlier one can be dropped. */
  private generation = 0;
  /** Somebody waits for other rows than those that show. A quiet read can take over from theirs. */
  private isAwaited = false;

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
   * After a change to a row: a browser stays on its page, the phone starts from the first row. A read that nobody has asked
   * for goes `quietly`: without a loader, and if it fails the rows stay.
   */
  reload({ quietly = false } = {}): Promise<void> {
    return this.load(isPlatformNative ? 1 : this.currentPage(), quietly);
  }

  /** A browser's page change. If it fails, the page that is shown stays. */
  async showPage(page: number, takesOver = true): Promise<void> {
    if (takesOver) this.generation++;
    const reply = await this.receive(this.source.fetchPage(page));
    if (typeof reply === 'string') return;
    if (takesOver) this.isAwaited = false;
    this.currentPage.set(page);
    this.show(reply.rows);
    this.arrived?.(reply.rows, 'replaced');
  }

  /** The phone's next page. If it fails, the rows stay and the same page is asked for next time. */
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

  /** For a list that does more with a page, once that is shown. */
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
    // Without a row, nothing comes into sight that would ask for more.
    if (isPlatformNative && reply.total && !reply.rows.length) await this.loadMore();
    // The last page has gone with its last row.
    if (page > 1 && !reply.rows.length) await this.load(page - 1, quietly);
  }

  protected async replaceRows(request: Promise<Page<Row>>, quietly: boolean) {
    this.generation++;
    this.isAwaited ||= !quietly;
    const reply = await this.receive(request, quietly);
    if (reply === 'superseded') return reply;
    const { isAwaited } = this;
    this.isAwaited = false;
    // Nobody waits for others, so the rows that show are better than none.
    if (reply === 'failed' && !isAwaited && this.rows().length) return reply;
    // A next page that was asked for meanwhile belongs to the rows before.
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
