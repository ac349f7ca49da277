import { Component, inject, signal } from '@angular/core';
import { lostLeadMarker } from '@components/admin/lost-lead/lost-lead';
import { FoundSites } from '@components/admin/site-finder/found-sites';
import { SEARCH_CATEGORIES, type SiteSearch } from '@components/admin/site-finder/search-categories';
import { SiteFinderComponent } from '@components/admin/site-finder/site-finder.component';
import { type CardLook, toneOf } from '@components/admin/site-list/card-look';
import {
  type FloatingEntry,
  FloatingMenuComponent,
} from '@components/admin/site-list/floating-menu.component';
import { ListToolsComponent } from '@components/admin/site-list/list-tools.component';
import { SiteCardsComponent } from '@components/admin/site-list/site-cards.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { BackRules } from '@services/admin/back-rules';
import { DETAIL_OF_STAGE } from '@services/admin/sites/detail-of-stage';
import { FETCHING_SITE } from '@services/admin/sites/site-looks';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, tapReader } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { convertString } from '@services/values/texts';

/** Sites of every stage, found by a search or by a day. No other screen opens this one. */
@Component({
  selector: 'page-my-sites',
  imports: [
    DateFieldComponent,
    EmptyStateComponent,
    FieldComponent,
    FloatingMenuComponent,
    ListToolsComponent,
    LoadFailedComponent,
    PageHeaderComponent,
    RefreshableComponent,
    SiteCardsComponent,
    SiteFinderComponent,
  ],
  templateUrl: './my-sites.page.html',
})
export class HomePage {
  private readonly user = inject(AdminUser);
  private readonly navigation = inject(Navigation);
  private readonly events = inject(AppEvents);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly sites = inject(Sites);
  private readonly markLost = lostLeadMarker();
  private readonly forTap = tapReader();

  protected readonly found = new FoundSites();
  protected readonly SearchDate_selected = signal('');
  protected readonly categories = SEARCH_CATEGORIES.filter(({ member }) => member !== 'SQ_NAME');
  protected readonly floating: FloatingEntry[] = [
    ['Add Lead', 'CreateLeadFormPage'],
    ['View All Leads', 'AllLeadsPage'],
  ];
  protected readonly look: CardLook = {
    greyCards: true,
    thirdCell: 'source',
    sqName: false,
    cells: [(site) => ['STAGE', convertString(textOf(site.CURRENT_STAGE))]],
    queries: 'button',
    canBeLost: true,
  };
  protected readonly toneOf = (site: SiteRecord) => toneOf(site, 'DESIGNER', this.look);

  constructor() {
    const backRules = inject(BackRules);
    this.found.list.showSearchBarFlag.set(true);
    onScreenEnter(() => this.events.refreshMenuCounter());
    onBack(() => backRules.exitApp());
  }

  protected getLeadSearch(search: SiteSearch): void {
    this.events.refreshMenuCounter();
    this.SearchDate_selected.set('');
    void this.found.search(this.user.USERID(), search);
  }

  protected search(day: string): void {
    if (day) void this.found.onDay(this.user.USERID(), day);
    else this.found.hide();
  }

  /** Reads the site first, since it can have moved on since its card was read. */
  protected async navigateToSiteVisitDetail(found: SiteRecord): Promise<void> {
    const look = { ...FETCHING_SITE, loader: 'Getting Leads...' };
    const param1 = await this.forTap(this.sites.reload(found, look)).catch(() => undefined);
    if (!param1) return;
    const detail = DETAIL_OF_STAGE.get(param1.CURRENT_STAGE);
    if (detail) void this.navigation.push(detail, { param1 });
    else this.toasts.showToast('Site Order Already Logged');
  }

  protected openQueryPage(param1: SiteRecord): void {
    void this.navigation.push('QueriesPage', { param1, param2: 'HomePage' });
  }

  protected async toggle(site: SiteRecord, tap: Event): Promise<void> {
    if (!(await this.markLost(site, tap, { noReason: 'Please select reason', loader: 'Updating Sites...' })))
      return;
    await this.dialogs.notice('Site updated successfully !', undefined, 'Ok');
    this.events.refreshMenuCounter();
    await this.found.all(this.user.USERID());
  }
}
