import { Component, computed, inject, input, signal } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/lead';
import { HttpHelper } from '@services/requests/http-helper';
import { UserService } from '@services/session/user.service';
import { arrayFilter, rowsContaining, type SortChoice } from '@services/values/sorting';
import { isSearchable, SEARCH_TOO_SHORT, SearchBoxComponent } from '../form/search-box.component';
import { IconComponent } from '../icon/icon.component';
import { LeadActions } from '../lead-list/lead-actions';
import { LeadCardComponent } from '../lead-list/lead-card.component';
import { LeadTableComponent } from '../lead-list/lead-table.component';
import { LostReasons } from '../lead-list/lost-reasons';
import { PagedLeads } from '../lead-list/paged-leads';
import { PagingComponent } from '../lead-list/paging.component';
import { HeaderComponent } from '../page-header/header.component';
import { CommonSegmentComponent } from '../segments/common-segment.component';
import { listPageSegmentsList, type ListSegment } from '../segments/segments';
import { SwipeTabsDirective } from '../segments/swipe-tabs.directive';
import { EmptyStateComponent } from '../state/empty-state.component';
import { RefreshableComponent } from '../state/refreshable.component';
import { layoutOf } from './stage-list-layout';
import { fetchPage, search, type StageQuery } from './stage-list-queries';
import type { StageListSettings } from './stage-list-settings';

const SEARCHED_LOCALLY = [
  'CUSTOMER_NAME',
  'SITE_ID',
  'MOBILE_NUMBER_PRIMARY',
  'SQ_NAME',
  'CRM_LEAD_NUMBER',
] as const;

/** The list of the leads in one stage. Each stage's screen embeds it with its own settings. */
@Component({
  selector: 'app-stage-list',
  imports: [
    CommonSegmentComponent,
    EmptyStateComponent,
    HeaderComponent,
    IconComponent,
    LeadCardComponent,
    LeadTableComponent,
    PagingComponent,
    RefreshableComponent,
    SearchBoxComponent,
    SwipeTabsDirective,
  ],
  providers: [LostReasons],
  templateUrl: './stage-list.component.html',
  styleUrl: './stage-list.component.css',
})
export class StageListPage {
  readonly settings = input.required<StageListSettings>();

  private readonly http = inject(HttpHelper);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);
  private readonly toasts = inject(Toasts);
  private readonly actions = inject(LeadActions);
  private readonly lostReasons = inject(LostReasons);
  private readonly user = inject(UserService);

  // Read once: a dealer switch opens a new list.
  private readonly userId = this.user.USERNAME();
  private readonly dealerCode = this.user.DEALER_CODE();
  private readonly designation = this.user.DESIGNATION();
  private selectedFilter: SortChoice = 'date';

  protected readonly isPlatformNative = isPlatformNative;
  protected readonly tabs = computed(() => (this.settings().withoutTabs ? [] : listPageSegmentsList));
  protected readonly selectedSegment = signal<ListSegment>('all');
  protected readonly isToggleChecked = signal(true);
  protected readonly searchText = signal('');
  protected readonly canSearch = computed(() => isSearchable(this.searchText()));
  protected readonly leads = new PagedLeads((offset) => fetchPage(this.http, this.query(), offset));

  protected readonly layout = computed(() => {
    const { actions } = this;
    const { queriesFrom, documentsFrom } = this.settings();
    return layoutOf(this.settings(), this.designation, {
      chat: actions.chat,
      call: actions.call,
      heart: actions.favourite(() => this.leads.reload({ withLoader: false })),
      lost: actions.lost(
        () => this.lostReasons.dropdownList,
        () => this.leadWasLost(),
      ),
      queries: queriesFrom ? actions.queries(queriesFrom) : undefined,
      documents: documentsFrom ? actions.documents(documentsFrom) : undefined,
    });
  });
  protected readonly hasPaging = computed(() => {
    const { hasRows, whenEmpty } = this.layout();
    return hasRows && (whenEmpty.pages || this.leads.totalItems() !== 0);
  });

  constructor() {
    onScreenEnter(async () => {
      const { lostFor, rmLostReasons, detail } = this.settings();
      const firstPage = this.restart();
      if (lostFor)
        void this.lostReasons.getLostLeadDropDown({ forRm: !!rmLostReasons && this.designation === 'RM' });
      await firstPage;
      this.navigation.preload(detail);
    });
  }

  protected restart(): Promise<void> {
    this.searchText.set('');
    return this.leads.restart();
  }

  protected segmentChanged(tab: ListSegment): void {
    this.selectedSegment.set(tab);
    void this.restart();
  }

  protected toggleCheck(): void {
    this.isToggleChecked.update((checked) => !checked);
    void this.restart();
  }

  /** Beside the switch, only the button searches. */
  protected handleKeyPress(): void {
    if (this.layout().hasSwitch) return;
    if (this.canSearch()) this.searchLeads();
    else this.toasts.showToast(SEARCH_TOO_SHORT);
  }

  protected searchLeads(): void {
    const text = this.searchText().trim();
    if (this.settings().searchesLocally)
      this.leads.narrow((rows) => rowsContaining(rows, SEARCHED_LOCALLY, text));
    else void this.leads.showResults(search(this.http, this.query(), text));
  }

  protected async filterPopOver(tap: Event): Promise<void> {
    this.selectedFilter = await this.popovers.openFilterPopover(tap, this.selectedFilter);
    this.leads.rows.update((rows) => arrayFilter(this.selectedFilter, rows));
  }

  protected moveToSingleLead(row: LeadInfo): void {
    const settings = this.settings();
    if (settings.open) settings.open(this.navigation, row, this.designation);
    else void this.navigation.push(settings.detail, { leadId: row.SITE_ID, dealerCode: row.AGENT_CODE });
  }

  protected moveToNotification(): void {
    void this.navigation.push('NotificationListPage');
  }

  private leadWasLost(): void {
    this.selectedFilter = 'date';
    void this.leads.reload();
  }

  private query(): StageQuery {
    const { userId, dealerCode } = this;
    return {
      settings: this.settings(),
      userId,
      dealerCode,
      tab: this.selectedSegment(),
      myLeads: this.isToggleChecked(),
    };
  }
}
