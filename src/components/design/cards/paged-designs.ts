import { inject, signal } from '@angular/core';
import { DesignProjects } from '@services/design-platform/design-projects';
import { PlatformCalls } from '@services/design-platform/platform-calls';
import type { DesignProject } from '@services/records/design/design-project';
import { type Page, PagedRows, type PageSource } from '../../leads/lead-list/paged-rows';

/** Loads designs a page at a time. Create it in the screen's class, and show it with `<app-design-list>`. */
export class PagedDesigns extends PagedRows<DesignProject> {
  /** `whenRenewed` is the toast after a failure for which an expired token had to be renewed. */
  constructor({ whenRenewed, ...source }: PageSource<DesignProject> & { whenRenewed?: string }) {
    const platform = inject(PlatformCalls);
    super({ failed: (failure) => platform.reportFailure(failure, whenRenewed), ...source });
  }
}

interface LeadDesignsQuery {
  siteId: string;
  /** Lists only the finalized design. */
  onlyFinalized?: boolean;
  /** Lists the lead's full-home designs instead, if it has any. */
  mayBeFullHome?: boolean;
}

/** Seven designs and the tile that adds one fill two rows of four. */
const DESIGNS_PER_PAGE = 7;

/** The designs of one lead. Create it in the screen's class; `list.reload()` also loads it the first time. */
export class LeadDesigns {
  private readonly projects = inject(DesignProjects);
  private readonly fullHome = signal(false);

  readonly isFullHomeDesign = this.fullHome.asReadonly();
  readonly list = new PagedDesigns({
    pageSize: DESIGNS_PER_PAGE,
    keepsRows: true,
    fetchPage: (page) => this.fetchPage(page),
  });

  constructor(private readonly query: () => LeadDesignsQuery) {}

  /** The first page decides whether the list shows full-home designs, and the further pages keep to it. */
  private async fetchPage(page: number): Promise<Page<DesignProject>> {
    if (page > 1) return this.fetch(page, this.fullHome());
    const fullHome = this.query().mayBeFullHome ? await this.fetch(1, true) : undefined;
    const first = fullHome?.rows.length ? fullHome : await this.fetch(1, false);
    this.fullHome.set(first === fullHome);
    return first;
  }

  private fetch(page: number, isFullHome: boolean): Promise<Page<DesignProject>> {
    const { siteId, onlyFinalized } = this.query();
    const filter = { customerId: siteId, isZorezLead: isFullHome || undefined };
    return onlyFinalized
      ? this.projects.listProjects(0, 10, { ...filter, isFinalized: 1 })
      : this.projects.listProjects(page - 1, DESIGNS_PER_PAGE, filter);
  }
}
