import { Component, inject } from '@angular/core';
import { FoundSites } from '@components/admin/site-finder/found-sites';
import { SEARCH_CATEGORIES, type SiteSearch } from '@components/admin/site-finder/search-categories';
import { SiteFinderComponent } from '@components/admin/site-finder/site-finder.component';
import type { CardLook, Tone } from '@components/admin/site-list/card-look';
import { SiteCardsComponent } from '@components/admin/site-list/site-cards.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { BackRules } from '@services/admin/back-rules';
import { storedDealers } from '@services/admin/sites/dealers';
import { historyParams } from '@services/admin/sites/site-history';
import { FETCHING_HISTORY } from '@services/admin/sites/site-looks';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { AppEvents } from '@services/events/app-events';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, tapReader } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';

/** Finds sites of any stage, to read their task history. */
@Component({
  selector: 'page-site-search',
  imports: [
    EmptyStateComponent,
    LoadFailedComponent,
    PageHeaderComponent,
    RefreshableComponent,
    SiteCardsComponent,
    SiteFinderComponent,
  ],
  templateUrl: './site-search.page.html',
})
export class SiteSearchPage {
  private readonly sites = inject(Sites);
  private readonly navigation = inject(Navigation);
  private readonly forTap = tapReader();

  protected readonly user = inject(AdminUser);
  protected readonly found = new FoundSites();
  protected readonly categories = SEARCH_CATEGORIES;
  protected readonly toneOf = (): Tone => 'white';
  protected readonly look: CardLook = {
    greyCards: false,
    thirdCell: 'source',
    sqName: false,
    stageBadge: true,
    canBeLost: false,
    withoutCall: true,
  };

  constructor() {
    const events = inject(AppEvents);
    const backRules = inject(BackRules);
    onScreenEnter(() => events.refreshMenuCounter());
    onBack(() => backRules.askForHome('DispatchPage'));
  }

  protected getLeadSearch(search: SiteSearch): void {
    const codes = storedDealers(this.user.stored()).flatMap(({ DEALER_CODE }) => DEALER_CODE || []);
    void this.found.search(codes.join(','), search);
  }

  protected async taskHistoryView(site: SiteRecord): Promise<void> {
    const history = await this.forTap(this.sites.history(site, FETCHING_HISTORY)).catch(() => undefined);
    if (history)
      await this.navigation.push('TaskHistoryPage', historyParams('SiteHistoryPage', site, history));
  }
}
