import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-site-visit-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class SiteVisitSitesPage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Site Visit',
    stage: 'SITE_VISIT',
    open: (navigation, param1) => navigation.push('SitevisitdetailPage', { param1 }),
    needs: 'OK and SUCCESS',
    searchHint: 'Search By Site ID / SQ Name / CRM Id / Mobile Number / Customer Name',
    card: { ...STAGE_LIST.card, greyCards: false, thirdCell: 'source', queries: 'dot' },
    lost: { ...STAGE_LIST.lost, noReason: ' Lost reason is mandatory' },
  };
}
