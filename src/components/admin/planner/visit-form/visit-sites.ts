import { computed, inject, signal } from '@angular/core';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { AppEvents } from '@services/events/app-events';
import { Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
import { sitesContaining } from '../../site-list/site-order';

/** The stages whose sites a planner offers for a visit. */
export const LATE_STAGES = 'DISPATCH,INSTALLATION,SITE_CLOSURE,D&O_APPROVAL,ORDER_LOG,ORDER_LOGGING';

const SEARCHED = ['CUSTOMER_NAME', 'SITE_ID', 'CRM_LEAD_NUMBER', 'SQ_NAME'] as const;

/** The sites that a visit form offers, the search, and the chosen site. Create it in the form's class. */
export class VisitSites {
  private readonly planned = inject(PlannedVisits);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly events = inject(AppEvents);
  private request = { stages: '', siteId: 0 };

  readonly sites = new Lookup<SiteRecord[]>();
  readonly searchVal = signal('');
  readonly showForm = signal(false);
  /** The id of the chosen site, which stays when the user clears the search text. */
  readonly siteId = signal('');
  /** The chosen site. This is nothing if the caller has named a site that the list lacks. */
  readonly site = computed(() => this.sites.value()?.find((site) => textOf(site.SITE_ID) === this.siteId()));
  /** The sites that the search finds. This is nothing while the search box is empty. */
  readonly found = computed(() => {
    const [sites, text] = [this.sites.value(), this.searchVal()];
    return sites && text.trim() ? sitesContaining(sites, text, SEARCHED) : undefined;
  });

  constructor(private readonly onChosen: (siteId: string) => unknown) {}

  /** Reads the sites in these stages. If `siteId` isn't 0, that site is chosen as soon as they have come. */
  async open(stages: string, siteId: number): Promise<void> {
    this.request = { stages, siteId };
    this.events.refreshMenuCounter();
    await this.load();
  }

  async load(): Promise<void> {
    const { stages, siteId } = this.request;
    const sites = await this.sites.load(
      () => this.planned.getSiteForVisits(stages),
      (failure) => this.errorPanel.show(failure),
    );
    if (sites && siteId) this.selectSite(siteId);
  }

  selectSite(id: string | number): void {
    this.siteId.set(String(id));
    this.searchVal.set(String(id));
    this.showForm.set(true);
    this.onChosen(String(id));
  }
}
