import { inject, signal } from '@angular/core';
import { DesignProjects } from '@services/design-platform/design-projects';
import { PlatformCalls } from '@services/design-platform/platform-calls';
import { PagedRows } from '../../leads/lead-list/paged-rows';
/** Designs, a page at a time. Create it in the screen's class, and show it with `<app-design-list>`. */
export class PagedDesigns extends PagedRows {
    /** `whenRenewed` is said after an expired token was renewed. */
    constructor({ whenRenewed, ...source }) {
        const platform = inject(PlatformCalls);
        super({ failed: (failure) => platform.reportFailure(failure, whenRenewed), ...source });
    }
    /** Goes back a page when the last design of this one has gone. */
    async load(page, withLoader) {
        await super.load(page, withLoader);
        if (page > 1 && page === this.currentPage() && this.isEmpty())
            await this.load(page - 1, withLoader);
    }
}
/** With the add tile, they fill two rows of four. */
const DESIGNS_PER_PAGE = 7;
/** The designs of one lead. Create it in the screen's class; `list.reload()` also loads it the first time. */
export class LeadDesigns {
    query;
    projects = inject(DesignProjects);
    fullHome = signal(false);
    isFullHomeDesign = this.fullHome.asReadonly();
    list = new PagedDesigns({
        pageSize: DESIGNS_PER_PAGE,
        keepsRows: true,
        fetchPage: (page) => this.fetchPage(page),
    });
    constructor(query) {
        this.query = query;
    }
    /** The first page decides the kind of list, and the further ones keep it. */
    async fetchPage(page) {
        if (page > 1)
            return this.fetch(page, this.fullHome());
        const fullHome = this.query().mayBeFullHome ? await this.fetch(1, true) : undefined;
        const first = fullHome?.rows.length ? fullHome : await this.fetch(1, false);
        this.fullHome.set(first === fullHome);
        return first;
    }
    fetch(page, isFullHome) {
        const { siteId, onlyFinalized } = this.query();
        const filter = { customerId: siteId, isZorezLead: isFullHome || undefined };
        return onlyFinalized
            ? this.projects.listProjects(0, 10, { ...filter, isFinalized: 1 })
            : this.projects.listProjects(page - 1, DESIGNS_PER_PAGE, filter);
    }
}
