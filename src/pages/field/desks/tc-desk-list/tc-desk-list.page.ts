import { Component, inject } from '@angular/core';
import { takesAway } from '@components/desks/detail/desk-steps';
import { DESIGNER_COLUMN, FAST_TRACK_SITE_ID_COLUMN, memberOf } from '@components/desks/list/desk-columns';
import { type DeskList, DeskListComponent, hasNewQueries } from '@components/desks/list/desk-list.component';
import { DeskRows } from '@components/desks/list/desk-rows';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/openers/popover.service';
import type { DeskSiteRow } from '@services/records/desks/desk-site';
import { Desks } from '@services/records/desks/desks';
import { momentText } from '@services/values/dates';

/** The orders that wait for the head office's tech check. */
@Component({
  selector: 'page-tc-desk-list',
  imports: [DeskListComponent],
  template: '<app-desk-list [desk]="desk" />',
})
export class TcDeskListPage {
  private readonly desks = inject(Desks);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);

  protected readonly desk: DeskList<DeskSiteRow> = {
    title: 'HO TECH CHECK APPLICATION',
    rows: new DeskRows({
      read: () => this.desks.sites('TC'),
      // prettier-ignore
      searched: ['CUSTOMER_NAME', 'FIRST_NAME', 'LAST_NAME', 'SITE_ID', 'STORE_NAME', 'SQ_NAME', 'CRM_LEAD_NUMBER'],
      pageSizes: [10, 20, 30, 40],
    }),
    columns: [
      FAST_TRACK_SITE_ID_COLUMN,
      { heading: 'Customer Name', field: 'CUSTOMER_NAME' },
      { heading: 'Store Name', field: 'STORE_NAME' },
      { heading: 'Sq Name', field: 'SQ_NAME' },
      { heading: 'CRM ID', field: 'CRM_LEAD_NUMBER' },
      DESIGNER_COLUMN,
      { heading: 'Vertical', field: 'VERTICAL' },
      { heading: 'Std/Non Std', field: 'TYPE_OF_ORDER' },
      {
        heading: 'Received Date and Time',
        field: 'UPDATION_DATE',
        sort: 'date',
        cell: (row) => momentText(row.UPDATION_DATE),
      },
    ],
    hasQueries: hasNewQueries,
    takesAway,
    detail: 'TcOrderDetailPage',
    open: (data) => this.navigation.push('TcOrderDetailPage', { data }),
    assign: {
      manager: 'TECH_CHECK_MANAGER',
      memberOf,
      openAssignModal: (list) =>
        this.popovers.openDeskModal('TcAssignModalPage', { data: { list, from: 'selectmember' } }, 'assign'),
    },
  };
}
