import { Component } from '@angular/core';
import { SALES_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-design-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class DesignListPage {
  protected readonly settings: StageListSettings = {
    ...SALES_LIST,
    title: 'Design',
    stage: 'DESIGN',
    detail: 'DesignDetailPage',
    switchFor: ['DESIGNER'],
    whiteGroups: ['DESIGNER'],
    queriesFrom: 'design',
    documentsFrom: 'DESIGN',
    whenEmpty: { heading: true, pages: true },
  };
}
