import { inject, signal } from '@angular/core';
import { olderRequest } from '@services/admin/requests/older-request';
import { siteQuery, siteSearch } from '@services/admin/sites/site-query';
import { site } from '@services/admin/sites/site-reader';
import { Dialogs } from '@services/feedback/dialogs';
import { rowsOf } from '@services/requests/answers';
import { GetCreatedLeadsProvider } from '@services/requests/older/small-providers';
import { SiteSelection } from '../site-list/site-selection';
const FAILED = 'Site fetching failed !';
/** The sites that the service has found for one of the "My Sites" screens. Only the latest search counts. */
export class FoundSites {
    request = olderRequest();
    lookups = inject(GetCreatedLeadsProvider);
    dialogs = inject(Dialogs);
    loads = 0;
    list = new SiteSelection(['Name', 'Stage', 'Date']);
    ShowSearchSites = signal(false);
    /** Repeats the last load, if that has failed. */
    retry = signal(undefined);
    hide() {
        this.loads++;
        this.ShowSearchSites.set(false);
        this.retry.set(undefined);
    }
    search(dealers, { category, text }) {
        return this.load({
            operation: this.lookups.searchSiteNow,
            body: siteSearch(dealers, category.member, text),
            loader: 'Searching Leads...',
            wanted: `${category.VALUE}- ${text}`,
        });
    }
    /** The sites with a visit or a follow-up on a day, "YYYY-MM-DD". */
    onDay(dealer, day) {
        return this.load({
            operation: this.lookups.getSitesByDateFilter,
            body: siteQuery.onDay(dealer, day.replaceAll('-', '')),
            loader: 'Getting Leads...',
            wanted: 'selected date',
            keepsSortChoice: true,
        });
    }
    all(dealer) {
        return this.load({
            operation: this.lookups.getSiteNow,
            body: siteQuery.all(dealer),
            loader: 'Getting Leads...',
        });
    }
    async load(what) {
        const { operation, body, loader, wanted, keepsSortChoice } = what;
        if (wanted)
            this.hide();
        this.retry.set(undefined);
        const load = ++this.loads;
        const look = { loader, limit: 20_000, failure: FAILED };
        const sites = await this.request(operation, body, look).then(rowsOf(site), () => undefined);
        if (load !== this.loads)
            return;
        if (!sites)
            return this.retry.set(() => this.load(what));
        this.list.take(sites, { keepsSearch: true, keepsSortChoice });
        if (sites.length)
            this.ShowSearchSites.set(true);
        else if (wanted)
            void this.dialogs.notice(FAILED, `No site data found for ${wanted}. Please try with some other value.`);
    }
}
