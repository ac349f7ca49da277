import { Component, inject } from '@angular/core';
import type { DeskColumn } from '@components/desks/list/desk-columns';
import { type DeskList, DeskListComponent } from '@components/desks/list/desk-list.component';
import { DeskRows } from '@components/desks/list/desk-rows';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { tapReader } from '@services/navigation/screen-hooks';
import type { MiscDeskRow } from '@services/records/misc-orders/misc-desk-row';
import { MISC_ORDERS, MiscOrders } from '@services/records/misc-orders/misc-orders';
import { noneIfRefused } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { dayAndTime } from '@services/values/dates';
import { SortComparator } from '@services/values/sorting';

const dateColumn = (
  heading: string,
  field: 'CREATED_AT' | 'KITCHEN_INSTN_START_DATE',
): DeskColumn<MiscDeskRow> => ({
  heading,
  field,
  cell: (row) => dayAndTime(row[field]),
  sort: 'date',
});

/** The orders of the list, newest first. Submitted ones are left out, and only a search finds them. */
const filterleads = (rows: MiscDeskRow[]) =>
  rows
    .filter(({ CURRENT_STATUS }) => !/^SO_NUMBER_GENERATED/i.test(CURRENT_STATUS ?? ''))
    .sort(new SortComparator().startSort('CREATED_AT', 'desc', 'date'));

/** The misc orders that wait for the logger. */
@Component({
  selector: 'page-misc-ol-main',
  imports: [DeskListComponent],
  template: '<app-desk-list [desk]="desk" />',
})
export class MiscOrderDeskListPage {
  private readonly orders = inject(MiscOrders);
  private readonly navigation = inject(Navigation);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly forTap = tapReader();

  protected readonly desk: DeskList<MiscDeskRow> = {
    title: 'Miscellaneous Orders',
    rows: new DeskRows<MiscDeskRow>({
      read: () => this.orders.deskRows().catch(noneIfRefused),
      searched: [
        'SUPERVISOR_NAME',
        'SITE_ID',
        'CURRENT_STATUS',
        'SQ_NAME',
        'CRM_LEAD_NUMBER',
        'MISC_ORDER_ID',
      ],
      pageSizes: [100, 150, 200, 250],
      defaultView: filterleads,
    }),
    columns: [
      { heading: 'Site Id', field: 'SITE_ID', empty: '' },
      { heading: 'Crm Id', field: 'CRM_LEAD_NUMBER' },
      { heading: 'Misc Order Id', field: 'MISC_ORDER_ID', sort: 'none' },
      { heading: 'Sq Name', field: 'SQ_NAME' },
      { heading: 'Supervisor', field: 'SUPERVISOR_NAME', sort: 'none' },
      dateColumn('Issue Log Date', 'CREATED_AT'),
      dateColumn('Kitchen Instn Start Date', 'KITCHEN_INSTN_START_DATE'),
      { heading: 'Days Gone', field: 'DAYS_GONE', sort: 'none' },
      { heading: 'Status', field: 'CURRENT_STATUS' },
      { heading: 'Freezed By', field: 'FREEZED_BY_USER_NAME', sort: 'none' },
    ],
    hasQueries: ({ REVERTED_QUERIES }) => !!REVERTED_QUERIES,
    pagingInFooter: true,
    detail: 'MiscOrderDeskDetailPage',
    open: (row) => this.moveToSingleLead(row),
  };

  constructor() {
    followWrites(MISC_ORDERS, () => this.desk.rows.getAllLeads());
  }

  private async moveToSingleLead(row: MiscDeskRow): Promise<void> {
    if (!row.ATTEMPTED_BY && !(await this.dialogs.ask('Do you want to attempt the site?'))) return;
    const order = await this.forTap(this.getSiteData(row));
    if (!order) return;
    await this.navigation.push('MiscOrderDeskDetailPage', {
      leadDetail: { ...order, SOURCE_OF_LEAD: row.SOURCE_OF_LEAD },
      attemptedBy: row.ATTEMPTED_BY,
      username: this.user.USERNAME(),
    });
  }

  private async getSiteData(row: MiscDeskRow): Promise<MiscDeskRow | undefined> {
    try {
      const order = await this.loader.during(this.orders.deskRow(row));
      if (!order) {
        this.toasts.showToast('This order could not be found.');
        this.loader.quietly(() => void this.desk.rows.getAllLeads());
      }
      return order;
    } catch (failure) {
      this.toasts.showFailure(failure);
      return undefined;
    }
  }
}
