import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-dno-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class DnoSitesPage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'D&O Approval',
    stage: 'D&O_APPROVAL',
    open: (navigation, param1) =>
      navigation.push('DnoSiteDetailPage', { param1, param2: param1.OWNER_GROUP ?? '' }),
    ownGroup: { DESIGNER: 'DESIGNER', DNO: 'D&O' },
    card: { ...STAGE_LIST.card, thirdCell: 'crmNumber', canBeLost: false },
    queriesFrom: 'DnoSitesPage',
    pendingAlert: 'This site is pending with D&O Team ! You cannot make any changes to this site.',
    back: { asksFor: 'LeadcapturePage' },
  };
}
