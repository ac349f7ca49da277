import { Component } from '@angular/core';
import { SALES_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-order-logging-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class OrderLoggingListPage {
  protected readonly settings: StageListSettings = {
    ...SALES_LIST,
    title: 'Order Logging',
    stage: 'ORDER_LOGGING',
    detail: 'OrderLoggingDetailPage',
    fastTrackTag: '(Qnt)',
    whiteGroups: ['DESIGNER'],
    queriesFrom: 'orderlogging',
  };
}
