import { signal } from '@angular/core';
import type { DeskPage } from '@services/records/desks/desks';
import { type DeskPaging, DeskRows, type DeskSource } from './desk-rows';

interface PagedDeskSource<Row> extends Pick<DeskSource<Row>, 'searched'> {
  read: (limit: number, offset: number) => Promise<DeskPage<Row>>;
  pageSize: number;
}

/**
 * The pages of a desk whose service sends one page at a time. `rows` holds only that page, so a search finds
 * nothing on the others.
 */
export class ServerPages<Row> implements DeskPaging {
  private readonly source: PagedDeskSource<Row>;
  private wantedPage = 1;
  private loads = 0;

  readonly rows: DeskRows<Row>;
  readonly page = signal(1);
  readonly total = signal(0);
  readonly noOfPage = () => this.source.pageSize;

  constructor(source: PagedDeskSource<Row>) {
    this.source = source;
    const { searched, pageSize } = source;
    this.rows = new DeskRows({ read: () => this.read(), searched, pageSizes: [pageSize] });
  }

  showPage(page: number): void {
    this.wantedPage = page;
    void this.rows.getAllLeads();
  }

  /** Reads the page that the user wants. After a failure the old page number stays, like the old rows. */
  private async read(): Promise<Row[]> {
    const load = ++this.loads;
    try {
      const { page, rows, total } = await this.lastWithRows(this.wantedPage);
      if (load === this.loads) {
        this.page.set(page);
        this.total.set(total);
      }
      return rows;
    } finally {
      if (load === this.loads) this.wantedPage = this.page();
    }
  }

  /** Reads a page, or the last one with rows if all orders of the page have left the desk. */
  private async lastWithRows(page: number): Promise<DeskPage<Row> & { page: number }> {
    const { read, pageSize } = this.source;
    const { rows, total } = await read(pageSize, (page - 1) * pageSize);
    if (rows.length || page === 1) return { page, rows, total };
    return this.lastWithRows(Math.min(page - 1, Math.ceil(total / pageSize) || 1));
  }
}
