import { Component, inject } from '@angular/core';
import { takesAway } from '@components/desks/detail/desk-steps';
import { DESIGNER_COLUMN, memberOf, SITE_ID_COLUMN } from '@components/desks/list/desk-columns';
import { type DeskList, DeskListComponent, hasNewQueries } from '@components/desks/list/desk-list.component';
import { DeskRows } from '@components/desks/list/desk-rows';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/openers/popover.service';
import type { DeskSiteRow } from '@services/records/desks/desk-site';
import { Desks } from '@services/records/desks/desks';
import { dayAndTime } from '@services/values/dates';

/** The sites whose designs the design centre is to validate. */
@Component({
  selector: 'page-dc-desk-list',
  imports: [DeskListComponent],
  template: '<app-desk-list [desk]="desk" />',
})
export class DcDeskListPage {
  private readonly desks = inject(Desks);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);

  protected readonly desk: DeskList<DeskSiteRow> = {
    title: 'DC Application',
    rows: new DeskRows({
      read: () => this.desks.sites('DC'),
      // prettier-ignore
      searched: ['CUSTOMER_NAME', 'FIRST_NAME', 'LAST_NAME', 'SITE_ID', 'PROJECT_TYPE', 'SQ_NAME', 'CRM_LEAD_NUMBER'],
      pageSizes: [100, 150, 200, 250],
    }),
    columns: [
      SITE_ID_COLUMN,
      DESIGNER_COLUMN,
      {
        heading: 'Store Name',
        field: 'STORE_NAME',
        cell: (row) => `${row.STORE_NAME ?? ''}(${row.AGENT_CODE})`,
      },
      { heading: 'Customer Name', field: 'CUSTOMER_NAME' },
      { heading: 'Sq Name', field: 'SQ_NAME' },
      { heading: 'Project Type', field: 'PROJECT_TYPE' },
      { heading: 'Submission Type', field: 'SUBMISSION_TYPE' },
      { heading: 'Std/Non Std', field: 'TYPE_OF_ORDER' },
      {
        heading: 'Received Date and Time',
        field: 'RECEIVED_DATE_TIME',
        cell: (row) => dayAndTime(row.RECEIVED_DATE_TIME),
      },
    ],
    hasQueries: hasNewQueries,
    takesAway,
    pagingInFooter: true,
    detail: 'DcProjectDetailPage',
    open: (data) => this.navigation.push('DcProjectDetailPage', { data }),
    assign: {
      manager: 'DC_MANAGER',
      memberOf,
      openAssignModal: (list) =>
        this.popovers.openDeskModal('DcAssignModalPage', { data: { list, from: 'assign' } }, 'assign'),
    },
  };
}
