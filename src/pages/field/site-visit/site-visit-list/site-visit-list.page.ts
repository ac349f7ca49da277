import { Component } from '@angular/core';
import { SALES_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-site-visit-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class SiteVisitListPage {
  protected readonly settings: StageListSettings = {
    ...SALES_LIST,
    title: 'Site Visit',
    stage: 'SITE_VISIT',
    detail: 'SiteVisitDetailPage',
    switchFor: ['DESIGNER'],
    documentsFrom: 'SITE_VISIT',
    whenEmpty: { heading: false, pages: true },
  };
}
