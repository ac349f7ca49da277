import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-design-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class DesignPage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Design',
    stage: 'DESIGN',
    open: (navigation, param1) => navigation.push('DesigndetailviewPage', { param1 }),
    searchHint: 'Search By Site ID / SQ Name / CRM Id / Mobile Number / Customer Name',
    card: { ...STAGE_LIST.card, thirdCell: 'source' },
    queriesFrom: 'DesignPage',
    back: { asksFor: 'LeadcapturePage' },
  };
}
