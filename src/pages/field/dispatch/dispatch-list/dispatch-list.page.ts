import { Component } from '@angular/core';
import { SITE_WORK_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-dispatch-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class DispatchListPage {
  protected readonly settings: StageListSettings = {
    ...SITE_WORK_LIST,
    title: 'Dispatch',
    stage: 'DISPATCH',
    detail: 'DispatchDetailPage',
    queriesFrom: 'dispatch',
  };
}
