import { Component } from '@angular/core';
import { FINISH_TYPE, SOURCE_OF_LEAD } from '@components/leads/lead-list/lead-fields';
import { SALES_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
import { ADMINS, DNO_USERS, SUPERVISORS } from '@services/session/designations';

const BOOKING_DESIGNERS = ['DESIGNER', 'ZOREZ_DESIGNER'];

@Component({
  selector: 'page-kitchen-booking-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class KitchenBookingListPage {
  protected readonly settings: StageListSettings = {
    ...SALES_LIST,
    title: 'Book Kitchen',
    stage: 'BOOK_KITCHEN',
    detail: 'KitchenBookingDetailPage',
    switchFor: BOOKING_DESIGNERS,
    fields: [
      { ...SOURCE_OF_LEAD, seenBy: [...BOOKING_DESIGNERS, ...DNO_USERS, ...ADMINS] },
      { ...FINISH_TYPE, seenBy: SUPERVISORS },
    ],
    whiteGroups: ['DESIGNER'],
    iconLineFor: [...BOOKING_DESIGNERS, ...SUPERVISORS, ...DNO_USERS, ...ADMINS],
    heartFor: SUPERVISORS,
    lostFor: [...BOOKING_DESIGNERS, ...ADMINS],
  };
}
