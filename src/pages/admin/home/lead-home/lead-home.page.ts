import { Component, computed, input } from '@angular/core';
import { LEAD_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

/** The administrator's home: the newest leads. */
@Component({
  selector: 'page-lead-home',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings()" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class LeadcapturePage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings = computed<StageListSettings>(() => ({
    ...LEAD_LIST,
    // A notification can be about an older lead, so then all leads are read.
    request: this.param1() === 'NotificationPage' ? 'getSiteStatus' : 'get100SiteNow',
    floating: [
      ['Add Cross Lead', 'AddCrossLeadsPage'],
      ['Add Lead', 'CreateLeadFormPage'],
      ['View All Leads', 'AllLeadsPage'],
    ],
    back: 'nothing',
  }));
}
