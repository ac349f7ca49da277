import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-closure-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class SiteclosurePage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Site Closure',
    stage: 'SITE_CLOSURE',
    open: (navigation, param1) => navigation.push('SiteclosureformPage', { param1 }),
    queriesFrom: 'SiteclosurePage',
  };
}
