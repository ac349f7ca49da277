import { signal } from '@angular/core';
import { DeskRows } from './desk-rows';
/** The pages of a desk whose service does the paging. Its `rows` are one page, which is all that is searched. */
export class ServerPages {
    source;
    wantedPage = 1;
    loads = 0;
    rows;
    page = signal(1);
    total = signal(0);
    noOfPage = () => this.source.pageSize;
    constructor(source) {
        this.source = source;
        const { searched, pageSize } = source;
        this.rows = new DeskRows({ read: () => this.read(), searched, pageSizes: [pageSize] });
    }
    showPage(page) {
        this.wantedPage = page;
        void this.rows.getAllLeads();
    }
    /** After a failure the page stays what it was, as its rows do. */
    async read() {
        const load = ++this.loads;
        try {
            const { page, rows, total } = await this.lastWithRows(this.wantedPage);
            if (load === this.loads) {
                this.page.set(page);
                this.total.set(total);
            }
            return rows;
        }
        finally {
            if (load === this.loads)
                this.wantedPage = this.page();
        }
    }
    /** The last orders of a page may have left the desk since it was read. */
    async lastWithRows(page) {
        const { read, pageSize } = this.source;
        const { rows, total } = await read(pageSize, (page - 1) * pageSize);
        if (rows.length || page === 1)
            return { page, rows, total };
        return this.lastWithRows(Math.min(page - 1, Math.ceil(total / pageSize) || 1));
    }
}
