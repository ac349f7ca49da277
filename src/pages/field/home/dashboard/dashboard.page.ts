import { Component, inject, signal } from '@angular/core';
import { SearchRowComponent } from '@components/ui/form/search-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LeadActions } from '@components/leads/lead-list/lead-actions';
import { LostReasons } from '@components/leads/lead-list/lost-reasons';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { WaitingMessage } from '@services/records/home/waiting-message';
import { onLeadStored } from '@services/records/leads/lead-changes';
import { lead } from '@services/records/leads/lead-reader';
import { answerOf, rowsOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { ADMINS, DNO_USERS, SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { LEADS } from '@services/writes/changes';
import { followWrites } from '@services/writes/follow';
import { CardSetComponent } from './card-set.component';
import { cardSetOf, type DashboardData, dashboardData } from './card-sets';
import { SearchResultsComponent } from './search-results.component';

const CREATE_NO_LEADS = [...SUPERVISORS, ...DNO_USERS, ...ADMINS, 'ZOREZ_DESIGNER'];

/** The home screen: the figures of the user's designation, and a search through all of the dealer's leads. */
@Component({
  selector: 'page-dashboard',
  imports: [
    CardSetComponent,
    EmptyStateComponent,
    IconButtonComponent,
    IconComponent,
    IonContent,
    LoadFailedComponent,
    PageHeaderComponent,
    SearchResultsComponent,
    SearchRowComponent,
  ],
  providers: [LeadActions, LostReasons],
  templateUrl: './dashboard.page.html',
  styleUrl: './dashboard.page.css',
})
export class DashboardPage {
  private readonly http = inject(HttpHelper);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly navigation = inject(Navigation);
  private readonly user = inject(UserService);

  // Read once: a dealer switch opens a new dashboard.
  private readonly userId = this.user.USERNAME();
  private readonly dealerCode = this.user.DEALER_CODE();
  private searches = 0;
  private reads = 0;
  /** The text that the results are for, whatever is being typed now. */
  private searched = '';
  // Leads have changed since these were asked for. What is out of sight is read again when it shows.
  private areFiguresOld = false;
  private areResultsOld = false;

  protected readonly dealer = this.user.dealerName(this.dealerCode) || this.dealerCode;
  protected readonly isAdmin = this.user.ISADMIN();
  protected readonly createsLeads = !this.user.isOneOf(CREATE_NO_LEADS);
  protected readonly cardSet = cardSetOf(this.user.DESIGNATION());
  /** The last figures that arrived; a failed reload keeps them. */
  protected readonly data = signal<DashboardData | undefined>(undefined);
  protected readonly loadFailed = signal(false);

  protected readonly searchText = signal('');
  protected readonly isSearchEnabled = signal(false);
  /** Absent until a search has been answered, and after a failed one. */
  protected readonly leadList = signal<LeadInfo[] | undefined>(undefined);
  protected readonly searchFailed = signal(false);

  constructor() {
    // Made now, so that the search results' hearts belong to this dashboard's dealer.
    inject(LeadActions);
    if (!this.isAdmin) void inject(LostReasons).getLostLeadDropDown();
    void inject(WaitingMessage).open('dashboard');
    onScreenEnter(() => {
      this.navigation.activePage.set('DashboardPage');
      if (this.isSearchEnabled() && this.areResultsOld) void this.loader.during(this.search());
      return this.getDashboard();
    });
    onLeadStored(() => (this.areFiguresOld = this.areResultsOld = true));
    followWrites(
      () => LEADS,
      () => (this.isSearchEnabled() ? this.search() : this.readFigures()),
    );
  }

  protected getDashboard(): Promise<void> {
    return this.loader.during(this.readFigures());
  }

  protected onChange(text: string): void {
    this.searchText.set(text);
    if (!text.trim()) this.clearSearch();
  }

  protected getLeadList(): Promise<void> {
    this.searched = this.searchText().trim();
    return this.loader.during(this.search());
  }

  protected moveToCreateLead(): void {
    void this.navigation.openArea('CreateLeadPage');
  }

  protected moveToNotification(): void {
    void this.navigation.push('NotificationListPage');
  }

  private async readFigures(): Promise<void> {
    if (!this.cardSet) return;
    const read = ++this.reads;
    this.areFiguresOld = false;
    const path = ApiEndpoints[this.cardSet.endpoint]({ userId: this.userId, dealerCode: this.dealerCode });
    try {
      const figures = answerOf(dashboardData)(await this.http.getMethod(path));
      if (read !== this.reads) return;
      this.data.set(figures);
      this.loadFailed.set(false);
      this.navigation.preload('DashboardLeadListPage');
    } catch (failure) {
      console.warn('The dashboard could not be loaded', failure);
      if (read === this.reads) this.loadFailed.set(true);
    }
  }

  private async search(): Promise<void> {
    const search = ++this.searches;
    this.areResultsOld = false;
    const { userId, dealerCode: agentCode } = this;
    const path = ApiEndpoints.dashboardSearch({ agentCode, userId, searchValue: this.searched });
    this.isSearchEnabled.set(true);
    this.searchFailed.set(false);
    const found = await this.http
      .getMethod(path)
      .then(rowsOf(lead))
      .catch((failure: unknown) => void this.toasts.showFailure(failure));
    if (search !== this.searches) return;
    this.leadList.set(found);
    this.searchFailed.set(!found);
  }

  private clearSearch(): void {
    this.searches++;
    this.isSearchEnabled.set(false);
    this.leadList.set(undefined);
    if (this.areFiguresOld) void this.readFigures();
  }
}
