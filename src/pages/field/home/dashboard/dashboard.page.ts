import { Component, inject, signal } from '@angular/core';
import { LeadActions } from '@components/leads/lead-list/lead-actions';
import { LeadCardsComponent } from '@components/leads/lead-list/lead-cards.component';
import { SearchRowComponent } from '@components/ui/form/search-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { StageRouter } from '@services/openers/stage-router';
import { WaitingMessage } from '@services/openers/waiting-message';
import type { LeadInfo } from '@services/records/leads/lead';
import { lead } from '@services/records/leads/lead-reader';
import { answerOf, rowsOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { ADMINS, DNO_USERS, SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { LEADS } from '@services/writes/changes';
import { CardSetComponent } from './card-set.component';
import { cardSetOf, type DashboardData, dashboardData } from './card-sets';
import { searchResults } from './search-results';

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
    LeadCardsComponent,
    LoadFailedComponent,
    PageHeaderComponent,
    SearchRowComponent,
  ],
  providers: [LeadActions],
  templateUrl: './dashboard.page.html',
  styleUrl: './dashboard.page.css',
})
export class DashboardPage {
  private readonly http = inject(HttpHelper);
  private readonly loader = inject(Loader);
  private readonly navigation = inject(Navigation);
  private readonly router = inject(StageRouter);
  private readonly actions = inject(LeadActions);
  private readonly user = inject(UserService);

  // Read once: a dealer switch opens a new dashboard.
  private readonly userId = this.user.USERNAME();
  private readonly dealerCode = this.user.DEALER_CODE();

  protected readonly dealer = this.user.dealerName(this.dealerCode) || this.dealerCode;
  protected readonly isAdmin = this.user.ISADMIN();
  protected readonly createsLeads = !this.user.isOneOf(CREATE_NO_LEADS);
  protected readonly cardSet = cardSetOf(this.user.DESIGNATION());
  protected readonly figures = new Lookup<DashboardData>();

  protected readonly searchText = signal('');
  protected readonly isSearchEnabled = signal(false);
  protected readonly leadList = new ToldLookup<LeadInfo[]>();
  protected readonly foundLayout = searchResults(this.actions, this.user);

  constructor() {
    if (!this.isAdmin) void this.actions.getLostLeadDropDown();
    void inject(WaitingMessage).open('dashboard');
    onScreenEnter(() => {
      if (this.isSearchEnabled()) void this.leadList.retry();
      return this.getDashboard();
    });
    followWrites(LEADS, () => {
      if (this.isSearchEnabled()) void this.leadList.retry();
      void this.readFigures();
    });
  }

  protected getDashboard(): Promise<void> {
    return this.loader.during(this.readFigures());
  }

  protected onChange(text: string): void {
    this.searchText.set(text);
    if (text.trim()) return;
    this.isSearchEnabled.set(false);
    this.leadList.forget();
  }

  protected async getLeadList(): Promise<void> {
    const path = ApiEndpoints.dashboardSearch({
      agentCode: this.dealerCode,
      userId: this.userId,
      searchValue: this.searchText().trim(),
    });
    this.isSearchEnabled.set(true);
    await this.loader.during(this.leadList.load(() => this.http.getMethod(path).then(rowsOf(lead))));
  }

  protected moveToSingleLead(row: LeadInfo): void {
    this.router.moveToSingleLead('dashboard', row);
  }

  protected moveToCreateLead(): void {
    void this.navigation.openArea('CreateLeadPage');
  }

  protected moveToNotification(): void {
    void this.navigation.push('NotificationListPage');
  }

  private async readFigures(): Promise<void> {
    if (!this.cardSet) return;
    const path = ApiEndpoints[this.cardSet.endpoint]({ userId: this.userId, dealerCode: this.dealerCode });
    const read = () => this.http.getMethod(path).then(answerOf(dashboardData));
    if (await this.figures.renew(read)) this.navigation.preload('DashboardLeadListPage');
  }
}
