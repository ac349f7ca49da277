import { computed, inject, signal } from '@angular/core';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { AppEvents } from '@services/events/app-events';
import { Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
import { sitesContaining } from '../../site-list/site-order';
/** The stages in which a planner offers sites. */
export const LATE_STAGES = 'DISPATCH,INSTALLATION,SITE_CLOSURE,D&O_APPROVAL,ORDER_LOG,ORDER_LOGGING';
const SEARCHED = ['CUSTOMER_NAME', 'SITE_ID', 'CRM_LEAD_NUMBER', 'SQ_NAME'];
/** The sites that a visit form offers, the search among them, and the chosen one. Create it in the form's class. */
export class VisitSites {
    onChosen;
    planned = inject(PlannedVisits);
    errorPanel = inject(ErrorPanel);
    events = inject(AppEvents);
    request = { stages: '', siteId: 0 };
    sites = new Lookup();
    searchVal = signal('');
    showForm = signal(false);
    /** Apart from the search text, which can be cleared while the form stays. */
    siteId = signal('');
    /** Nothing for a site that the caller has named and the list lacks. */
    site = computed(() => this.sites.value()?.find((site) => textOf(site.SITE_ID) === this.siteId()));
    /** Nothing while nothing is searched. */
    found = computed(() => {
        const [sites, text] = [this.sites.value(), this.searchVal()];
        return sites && text.trim() ? sitesContaining(sites, text, SEARCHED) : undefined;
    });
    constructor(onChosen) {
        this.onChosen = onChosen;
    }
    /** With a `siteId` other than 0, that site is chosen once the list has come. */
    async open(stages, siteId) {
        this.request = { stages, siteId };
        this.events.refreshMenuCounter();
        await this.load();
    }
    async load() {
        const { stages, siteId } = this.request;
        const sites = await this.sites.load(() => this.planned.getSiteForVisits(stages), (failure) => this.errorPanel.show(failure));
        if (sites && siteId)
            this.selectSite(siteId);
    }
    selectSite(id) {
        this.siteId.set(String(id));
        this.searchVal.set(String(id));
        this.showForm.set(true);
        this.onChosen(String(id));
    }
}
