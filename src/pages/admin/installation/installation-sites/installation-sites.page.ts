import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-installation-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class InstallationPage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Installations',
    stage: 'INSTALLATION',
    open: (navigation, param1) => navigation.push('InstallationdetailPage', { param1 }),
    waitsForList: true,
    queriesFrom: 'InstallationPage',
  };
}
