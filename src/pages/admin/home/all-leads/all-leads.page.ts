import { Component } from '@angular/core';
import { LEAD_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

/** The list of all leads. The list on the home screen has only the newest. */
@Component({
  selector: 'page-all-leads',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" />',
})
export class AllLeadsPage {
  protected readonly settings: StageListSettings = {
    ...LEAD_LIST,
    searchHint: '',
    back: { opens: 'LeadcapturePage' },
  };
}
