import { Component } from '@angular/core';
import { SALES_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-ho-tech-check-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class HoTechCheckListPage {
  protected readonly settings: StageListSettings = {
    ...SALES_LIST,
    title: 'Ho Tech Check',
    stage: 'HO_TECH_CHECK',
    detail: 'HoTechCheckDetailPage',
    fastTrackTag: '(Qnt)',
    whiteGroups: ['DESIGNER'],
    queriesFrom: 'hoTechCheck',
  };
}
