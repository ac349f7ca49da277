import { Component, inject } from '@angular/core';
import { SALES_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
import { BRAND_DESIGNERS, DESIGNERS, isOneOf } from '@services/session/designations';
import { UserService } from '@services/session/user.service';

/** These users quote a new lead at once, without a site visit. Others see such leads as quotations too. */
const QUOTING = [...BRAND_DESIGNERS, 'RM'];

@Component({
  selector: 'page-lead-capture-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class LeadCaptureListPage {
  protected readonly settings: StageListSettings = {
    ...SALES_LIST,
    title: 'Lead Capture',
    stage: 'LEAD_CREATION',
    detail: inject(UserService).isOneOf(QUOTING) ? 'LeadQuotationDetailPage' : 'LeadCaptureDetailPage',
    open: (navigation, row, designation) =>
      navigation.push(
        isOneOf(designation, QUOTING) || isOneOf(row.LAST_UPDATED_BY_DESIGNER_DESIGNATION, QUOTING)
          ? 'LeadQuotationDetailPage'
          : 'LeadCaptureDetailPage',
        { leadId: row.SITE_ID, dealerCode: row.AGENT_CODE, sourceOfLead: row.SOURCE_OF_LEAD },
      ),
    endpoint: 'getAllLeads',
    switchFor: [...DESIGNERS, 'RM'],
    showsCreatedOn: true,
    fastTrackTag: '(QNT)',
    rmLostReasons: true,
    documentsFrom: 'LEAD_CREATION',
    whenEmpty: { heading: false, pages: true },
  };
}
