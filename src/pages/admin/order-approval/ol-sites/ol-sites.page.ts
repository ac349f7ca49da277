import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-ol-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class OlSitesPage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Order Logging',
    stage: 'ORDER_LOGGING',
    open: (navigation, param1) =>
      navigation.push('OlSiteDetailPage', { param1, param2: param1.OWNER_GROUP ?? '' }),
    card: { ...STAGE_LIST.card, canBeLost: false },
    queriesFrom: 'OlSitesPage',
    pendingAlert: 'This site is pending with Order Logging Team ! You cannot make any changes to this site.',
    back: { asksFor: 'LeadcapturePage' },
  };
}
