import { Component, inject } from '@angular/core';
import { takesAway } from '@components/desks/detail/desk-steps';
import { DESIGNER_COLUMN, FAST_TRACK_SITE_ID_COLUMN, memberOf } from '@components/desks/list/desk-columns';
import { type DeskList, DeskListComponent, hasNewQueries } from '@components/desks/list/desk-list.component';
import { ServerPages } from '@components/desks/list/server-pages';
import { IconComponent } from '@components/ui/icon/icon.component';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { FileOutput } from '@services/files/file-output';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/openers/popover.service';
import { Desks } from '@services/records/desks/desks';
import type { OlDeskRow } from '@services/records/desks/ol-order';
import { convertDateStamp, writeDate } from '@services/values/dates';
import { sheetRow } from './order-sheet';

/** The orders that wait to be logged in the ERP. */
@Component({
  selector: 'page-ol-desk-list',
  imports: [DeskListComponent, IconComponent],
  template: `
    <app-desk-list [desk]="desk">
      <button type="button" class="button" [disabled]="!desk.rows.total()" (click)="downloadAsExcel()">
        <app-icon name="download" />Download Current Page As Excel
      </button>
    </app-desk-list>
  `,
})
export class OlDeskListPage {
  private readonly desks = inject(Desks);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);
  private readonly output = inject(FileOutput);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  private readonly paging = new ServerPages<OlDeskRow>({
    read: (limit, offset) => this.desks.ordersToLog(limit, offset),
    // prettier-ignore
    searched: ['CUSTOMER_NAME', 'FIRST_NAME', 'LAST_NAME', 'SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'SQ_NAME', 'CRM_LEAD_NUMBER'],
    pageSize: 50,
  });

  protected readonly desk: DeskList<OlDeskRow> = {
    title: 'Order Logging Application',
    rows: this.paging.rows,
    paging: this.paging,
    pagingInFooter: true,
    // The Excel file has columns of its own: `sheetRow`.
    columns: [
      FAST_TRACK_SITE_ID_COLUMN,
      { heading: 'Crm Id', field: 'CRM_LEAD_NUMBER', sort: 'number' },
      { heading: 'Customer Name', field: 'CUSTOMER_NAME' },
      { heading: 'Sq Name', field: 'SQ_NAME' },
      { heading: 'Dealer Code', field: 'AGENT_CODE', sort: 'none' },
      DESIGNER_COLUMN,
      { heading: 'Std/Non Std', field: 'STD_NONSTD' },
      { heading: 'Vertical', field: 'VERTICAL', sort: 'none' },
      {
        heading: 'Expected Site Ready Date',
        field: 'KITCHEN_READY_DATE_FORMATED',
        cell: (row) => convertDateStamp(row.KITCHEN_READY_DATE_FORMATED),
        sort: 'date',
      },
      {
        heading: 'Order Received On',
        field: 'ORDER_RECEIVED_DATE',
        cell: (row) => writeDate(row.ORDER_RECEIVED_DATE, 'dd-MM-yyyy hh:mm:ss'),
        sort: 'date',
      },
    ],
    hasQueries: hasNewQueries,
    takesAway,
    detail: 'OlOrderDetailPage',
    open: (data) => this.navigation.push('OlOrderDetailPage', { data }),
    assign: {
      manager: 'MANAGER_OPERATIONS',
      memberOf,
      openAssignModal: (list) =>
        this.popovers.openDeskModal('OlAssignModalPage', { data: { list, from: 'selectmember' } }, 'assign'),
    },
  };

  protected async downloadAsExcel(): Promise<void> {
    const records = this.desk.rows.leadList().map(sheetRow);
    const saving = this.output.convertJSONToExcel(records, 'OL_Excel', `Page ${this.paging.page()}`);
    if (await this.loader.during(saving, 'Please wait downloading Excel File...'))
      this.toasts.showToast('Excel downloaded successfully.');
  }
}
