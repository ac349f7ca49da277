import { Component } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

/** The sites for which a misc order can be raised from the side menu: those in design. */
@Component({
  selector: 'page-misc-order-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" />',
})
export class MiscorderingPage {
  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Misc Ordering',
    stage: 'DESIGN',
    open: (navigation, param1) => navigation.push('MiscorderingdetailPage', { param1 }),
    counts: false,
    card: { ...STAGE_LIST.card, sqName: false },
    queriesFrom: 'MiscorderingPage',
  };
}
