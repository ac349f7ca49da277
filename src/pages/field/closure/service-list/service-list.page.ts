import { Component } from '@angular/core';
import { SITE_WORK_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-service-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class ServiceListPage {
  protected readonly settings: StageListSettings = {
    ...SITE_WORK_LIST,
    title: 'Service',
    stage: 'IN_SERVICE',
    detail: 'ServiceDetailPage',
    withoutTabs: true,
    searchesLocally: true,
    fastTrackTag: '(QNT)',
    queriesFrom: 'service',
    whenEmpty: { heading: true, pages: true },
  };
}
