import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-manufacture-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class ManufacturePage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Manufacturing',
    stage: 'ORDER_LOG',
    open: (navigation, param1) => navigation.push('ManufacturedetailPage', { param1 }),
    card: { ...STAGE_LIST.card, greyCards: false, queries: 'mark' },
    lost: { ...STAGE_LIST.lost, noReason: ' Lost reason is mandatory' },
  };
}
