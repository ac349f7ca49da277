import { Component } from '@angular/core';
import { SITE_WORK_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-site-closure-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class SiteClosureListPage {
  protected readonly settings: StageListSettings = {
    ...SITE_WORK_LIST,
    title: 'Site Closure',
    stage: 'SITE_CLOSURE',
    detail: 'SiteClosureDetailPage',
    fastTrackTag: '(QNT)',
    queriesFrom: 'siteClosure',
    whenEmpty: { heading: true, pages: true },
  };
}
