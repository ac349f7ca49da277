import { Component } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-service-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" />',
})
export class ServicesPage {
  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Services And Complaints',
    stage: 'COMPLAINTS',
    open: (navigation, param1) => navigation.push('ServicesandfeedbackPage', { param1 }),
    counts: false,
    card: { ...STAGE_LIST.card, thirdCell: 'source', sqName: false },
    queriesFrom: 'ServicesPage',
  };
}
