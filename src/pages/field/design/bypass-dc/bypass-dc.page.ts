import { Component, inject, input } from '@angular/core';
import { DcFormComponent, type DcFormSettings } from '@components/design/dc-form.component';
import { DcStates } from '@components/design/dc-state';
import type { LeadInfo } from '@services/records/leads/lead';
import { buildUpdate, QUOTATION_UPDATE_KEYS } from '@services/records/leads/lead-update';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';

const BYPASS_KEYS = QUOTATION_UPDATE_KEYS.filter(
  (key) => key !== 'CREATED_BY' && key !== 'DESIGNER_EMP_CODE' && key !== 'OWNER_GROUP' && key !== 'PCODE',
);

function bypassUpdate(lead: LeadInfo, readyDate: string, userId: string) {
  return buildUpdate(lead, BYPASS_KEYS, {
    LAST_UPDATE_ACTIVITY: 'BY_PASS_DC',
    LAST_UPDATED_BY: userId,
    KITCHEN_READY_DATE: readyDate,
    BOOK_KITCHEN_DATE: '',
    LOST_REASON: '',
    TECH_SITE_CHECK_DATE: '',
  });
}

/** Records that a lead's design goes on without the design centre. */
@Component({
  selector: 'page-bypass-dc',
  imports: [DcFormComponent],
  template: '<app-dc-form [leadId]="leadId()" [dealerCode]="dealerCode()" [settings]="settings" />',
})
export class BypassDcPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly leads = inject(Leads);
  private readonly dcStates = inject(DcStates);
  private readonly user = inject(UserService);

  protected readonly settings: DcFormSettings = {
    heading: 'Bypass DC',
    button: 'Bypass DC',
    success: 'You have byPassed DC.',
    marksDate: false,
    send: (seen, readyDate) =>
      this.leads.step(
        seen,
        (lead) => bypassUpdate(lead, readyDate, this.user.USERNAME()),
        this.dcStates.barring('BypassDcPage'),
      ),
  };
}
