import { Component } from '@angular/core';
import { SOURCE_OF_LEAD } from '@components/leads/lead-list/lead-fields';
import type { StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';

/** New leads as the store staff see them: they look at designs and documents, and take no step. */
@Component({
  selector: 'page-cvt-leads-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class CvtLeadsListPage {
  protected readonly settings: StageListSettings = {
    title: 'Lead Capture',
    stage: 'LEAD_CREATION',
    detail: 'LeadDesignsPage',
    open: (navigation, row) =>
      navigation.push('LeadDesignsPage', { param: row.SITE_ID, param1: 'ZOREZ_CVT', param2: row.AGENT_CODE }),
    endpoint: 'getAllCVTLeads',
    searchFor: 'everybody',
    fields: [SOURCE_OF_LEAD],
    showsCreatedOn: true,
    whenEmpty: { heading: false, pages: true },
  };
}
