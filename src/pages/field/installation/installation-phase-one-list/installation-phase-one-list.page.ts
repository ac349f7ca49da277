import { Component } from '@angular/core';
import { SITE_WORK_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

@Component({
  selector: 'page-installation-phase-one-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class InstallationPhaseOneListPage {
  protected readonly settings: StageListSettings = {
    ...SITE_WORK_LIST,
    title: 'Installation-Phase 1',
    stage: 'INSTALLATION_PHASE_1',
    detail: 'InstallationStageDetailPage',
    queriesFrom: 'installationPhase1',
  };
}
