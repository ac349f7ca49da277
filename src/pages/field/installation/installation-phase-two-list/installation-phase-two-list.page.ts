import { Component } from '@angular/core';
import { SITE_WORK_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-installation-phase-two-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class InstallationPhaseTwoListPage {
  protected readonly settings: StageListSettings = {
    ...SITE_WORK_LIST,
    title: 'Installation-Phase 2',
    stage: 'INSTALLATION_PHASE_2',
    detail: 'InstallationStageDetailPage',
    queriesFrom: 'installationPhase2',
  };
}
