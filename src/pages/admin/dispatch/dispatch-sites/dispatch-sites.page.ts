import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-dispatch-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class DispatchPage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Dispatch',
    stage: 'DISPATCH',
    open: (navigation, param1) => navigation.push('DispatchdetailviewPage', { param1 }),
    searchHint: 'Search By Site ID/ SQ Name / CRM Id / Mobile Number / Customer Name',
    card: { ...STAGE_LIST.card, dealerCode: true },
    queriesFrom: 'DispatchPage',
    back: 'logOff',
  };
}
