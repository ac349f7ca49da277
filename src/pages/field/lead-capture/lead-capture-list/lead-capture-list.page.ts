import { Component } from '@angular/core';
import { SOURCE_OF_LEAD } from '@components/lead-list/lead-fields';
import type { StageListSettings } from '@components/stage-list/stage-list-settings';
import { StageListPage } from '@components/stage-list/stage-list.component';
import {
  ADMINS,
  BRAND_DESIGNERS,
  DESIGNERS,
  DNO_USERS,
  isOneOf,
  SUPERVISORS,
} from '@services/session/designations';

/** These quote a new lead at once, without a site visit; so does whoever opens a lead of theirs. */
const QUOTING = [...BRAND_DESIGNERS, 'RM'];

@Component({
  selector: 'page-lead-capture-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class LeadCaptureListPage {
  protected readonly settings: StageListSettings = {
    title: 'Lead Capture',
    stage: 'LEAD_CREATION',
    endpoint: 'getAllLeads',
    detail: 'LeadCaptureDetailPage',
    open: (navigation, row, designation) =>
      navigation.push(
        isOneOf(designation, QUOTING) || isOneOf(row.LAST_UPDATED_BY_DESIGNER_DESIGNATION, QUOTING)
          ? 'LeadQuotationDetailPage'
          : 'LeadCaptureDetailPage',
        { leadId: row.SITE_ID, dealerCode: row.AGENT_CODE, sourceOfLead: row.SOURCE_OF_LEAD },
      ),
    switchFor: [...DESIGNERS, 'RM'],
    searchFor: [...SUPERVISORS, ...DNO_USERS, ...ADMINS],
    lostFor: { except: DNO_USERS },
    rmLostReasons: true,
    documentsFrom: 'LEAD_CREATION',
    extraValue: SOURCE_OF_LEAD,
    showsCreatedOn: true,
    fastTrackTag: '(QNT)',
  };
}
