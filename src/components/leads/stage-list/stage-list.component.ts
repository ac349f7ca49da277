import { Component, computed, inject, input, signal } from '@angular/core';
import { isOnPhone, isPlatformNative } from '@services/device/platform';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { type LeadInfo, leadParamsOf } from '@services/records/leads/lead';
import { lead } from '@services/records/leads/lead-reader';
import { HttpHelper } from '@services/requests/http-helper';
import { UserService } from '@services/session/user.service';
import { SearchRowComponent } from '../../ui/form/search-row.component';
import { HeaderComponent } from '../../ui/page-header/header.component';
import { CommonSegmentComponent } from '../../ui/segments/common-segment.component';
import { listPageSegmentsList, type ListSegment } from '../../ui/segments/segments';
import { SwipeTabsDirective } from '../../ui/segments/swipe-tabs.directive';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { RefreshableComponent } from '../../ui/state/refreshable.component';
import { LeadActions } from '../lead-list/lead-actions';
import { LeadCardsComponent } from '../lead-list/lead-cards.component';
import { LeadTableComponent } from '../lead-list/lead-table.component';
import { PagedLeads } from '../lead-list/paged-leads';
import { PagingComponent } from '../lead-list/paging.component';
import { layoutOf } from './stage-list-layout';
import { fetchPage, search, type StageQuery } from './stage-list-queries';
import type { StageListSettings } from './stage-list-settings';

/**
 * The list of the leads in one stage. Each stage's screen embeds it with settings of its own:
 * `{ ...SITE_WORK_LIST, title: 'Dispatch', stage: 'DISPATCH', detail: 'DispatchDetailPage' }`.
 */
@Component({
  selector: 'app-stage-list',
  imports: [
    CommonSegmentComponent,
    EmptyStateComponent,
    HeaderComponent,
    LeadCardsComponent,
    LeadTableComponent,
    LoadFailedComponent,
    PagingComponent,
    RefreshableComponent,
    SearchRowComponent,
    SwipeTabsDirective,
  ],
  providers: [LeadActions],
  templateUrl: './stage-list.component.html',
  styles: ':host { display: contents; }',
})
export class StageListPage {
  readonly settings = input.required<StageListSettings>();

  private readonly http = inject(HttpHelper);
  private readonly navigation = inject(Navigation);
  private readonly actions = inject(LeadActions);
  private readonly user = inject(UserService);

  // Read only once, as a switch to another dealer opens a new list.
  private readonly userId = this.user.USERNAME();
  private readonly dealerCode = this.user.DEALER_CODE();
  private readonly designation = this.user.DESIGNATION();

  protected readonly isOnPhone = isOnPhone;
  protected readonly tabs = computed(() => (this.settings().withoutTabs ? [] : listPageSegmentsList));
  protected readonly selectedSegment = signal<ListSegment>('all');
  protected readonly isToggleChecked = signal(true);
  protected readonly leads = new PagedLeads((offset) => fetchPage(this.http, this.query(), offset), lead);

  protected readonly layout = computed(() => {
    const { actions } = this;
    const { queriesFrom, documentsFrom } = this.settings();
    return layoutOf(this.settings(), this.designation, {
      chat: actions.chat,
      call: actions.call,
      heart: actions.favourite,
      lost: actions.lost(() => this.leads.leadWasLost()),
      queries: queriesFrom ? actions.queries(queriesFrom) : undefined,
      documents: documentsFrom && !isPlatformNative ? actions.documents(documentsFrom) : undefined,
    });
  });
  protected readonly hasPaging = computed(() => {
    const { hasRows, whenEmpty } = this.layout();
    return hasRows && (whenEmpty.pages || this.leads.totalItems() !== 0);
  });

  constructor() {
    onScreenEnter(() => {
      const { lostFor, rmLostReasons, detail } = this.settings();
      void this.leads.restart();
      if (lostFor)
        void this.actions.getLostLeadDropDown({ forRm: !!rmLostReasons && this.designation === 'RM' });
      // Fetches the detail screen while the first rows are loading, so that it is there at the first tap.
      this.navigation.preload(detail);
    });
  }

  protected segmentChanged(tab: ListSegment): void {
    this.selectedSegment.set(tab);
    void this.leads.restart();
  }

  protected toggleCheck(): void {
    this.isToggleChecked.update((checked) => !checked);
    void this.leads.restart();
  }

  protected searchLeads(): void {
    if (this.settings().searchesLocally) this.leads.narrow();
    else void this.leads.showResults((text) => search(this.http, this.query(), text));
  }

  protected moveToSingleLead(row: LeadInfo): void {
    const settings = this.settings();
    if (settings.open) settings.open(this.navigation, row, this.designation);
    else void this.navigation.push(settings.detail, leadParamsOf(row));
  }

  protected moveToNotification(): void {
    void this.navigation.push('NotificationListPage');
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
