import { Component, computed, inject, input } from '@angular/core';
import { LeadActions } from '@components/leads/lead-list/lead-actions';
import { LeadCardsComponent } from '@components/leads/lead-list/lead-cards.component';
import { LeadTableComponent } from '@components/leads/lead-list/lead-table.component';
import { PAGE_SIZE, PagedLeads } from '@components/leads/lead-list/paged-leads';
import { PagingComponent } from '@components/leads/lead-list/paging.component';
import { SearchBoxComponent } from '@components/ui/form/search-box.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { isOnPhone } from '@services/device/platform';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { PopoverService } from '@services/openers/popover.service';
import { StageRouter } from '@services/openers/stage-router';
import { VISIT_PLANS } from '@services/records/planner/visit-plans';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { UserService } from '@services/session/user.service';
import { shownDay } from '@services/values/dates';
import { type Category, CATEGORY_LABELS } from '../categories';
import { categoryLayout, categoryLead, type CategoryLeadRow, roleOf } from './category-layout';

/** The leads behind one of the dashboard's counters. */
@Component({
  selector: 'page-dashboard-lead-list',
  imports: [
    DayPipe,
    EmptyStateComponent,
    IconButtonComponent,
    IconComponent,
    LeadCardsComponent,
    LeadTableComponent,
    LoadFailedComponent,
    PageHeaderComponent,
    PagingComponent,
    RefreshableComponent,
    SearchBoxComponent,
  ],
  providers: [LeadActions],
  templateUrl: './dashboard-lead-list.page.html',
  styleUrl: './dashboard-lead-list.page.css',
})
export class DashboardLeadListPage {
  readonly param = input.required<Category>();

  private readonly http = inject(HttpHelper);
  private readonly navigation = inject(Navigation);
  private readonly router = inject(StageRouter);
  private readonly popovers = inject(PopoverService);
  private readonly actions = inject(LeadActions);
  private readonly user = inject(UserService);

  // Read only once, as on the dashboard, so that this list agrees with the counter that has opened it.
  private readonly userId = this.user.USERNAME();
  private readonly dealerCode = this.user.DEALER_CODE();
  private readonly role = roleOf(this.user.DESIGNATION());

  protected readonly isOnPhone = isOnPhone;
  protected readonly title = computed(() => CATEGORY_LABELS[this.param()]);
  /** Whether the list shows unplanned sites. They are planned in the list itself, and don't open. */
  protected readonly isUnplanned = computed(() => this.param() === 'UNPLANNED_SITE');
  protected readonly opens = () => !this.isUnplanned();
  protected readonly leads = new PagedLeads((offset) => this.fetchPage(offset), categoryLead);

  protected readonly layout = computed(() =>
    categoryLayout(this.role, this.param(), {
      call: this.actions.call,
      favourite: this.actions.favourite,
      lost: this.actions.lost(() => this.leads.leadWasLost()),
      openVisit: (row) => this.moveToCarpender(row),
      assignCarpenter: (row) => this.moveToAssignCarpenter(row),
      setTarget: (row, tap) => this.TargetPopOver(tap, row),
    }),
  );

  constructor() {
    void this.actions.getLostLeadDropDown();
    onScreenEnter(() => this.leads.restart());
    followWrites(VISIT_PLANS, () => this.leads.reload({ quietly: true }));
  }

  protected TargetPopOver(tap: Event, row: CategoryLeadRow): void {
    void this.popovers.openTargetPopover(tap, { lead: row, from: 'unplanned-sites' });
  }

  protected moveToSingleLead(row: CategoryLeadRow): void {
    this.router.moveToSingleLead('categoryList', row);
  }

  protected moveToAssignCarpenter({ SITE_ID: leadId, AGENT_CODE: dealerCode }: CategoryLeadRow): void {
    void this.navigation.push('AssignCarpenterPage', { leadId, dealerCode, from: 'dashboard' });
  }

  protected moveToNotification(): void {
    void this.navigation.push('NotificationListPage');
  }

  private moveToCarpender(row: CategoryLeadRow): void {
    const date = shownDay(row.VISIT_DATE_FROM);
    void this.navigation.push('VisitPlanPage', {
      param: {
        name: row.SQ_NAME,
        siteId: row.SITE_ID,
        date,
        iosDate: date,
        visitType: 'CARPENTER_VISIT',
        visitId: row.VISIT_ID ?? 0,
        carpenderAssignedId: row.CARPENTER_ID,
        selectedList: row,
      },
    });
  }

  private fetchPage(offset: number) {
    const { userId, dealerCode, role } = this;
    const categoryType = this.param();
    const isOngoing = role === 'designer' || (role === 'other' && categoryType === 'ol_pending');
    const path = isOngoing ? ApiEndpoints.getTypeOfLead : ApiEndpoints.takeAction;
    return this.http.getMethod(path({ userId, dealerCode, categoryType, limit: PAGE_SIZE, offset }));
  }
}
