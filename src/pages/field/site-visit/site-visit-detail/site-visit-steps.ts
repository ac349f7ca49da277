import { inject, type Signal } from '@angular/core';
import type { LeadDetail } from '@components/detail-frame/lead-detail';
import { type Step, submitter } from '@services/feedback/submitter';
import { Navigation } from '@services/navigation/navigation';
import type { LeadInfo, Stage } from '@services/records/lead';
import { Leads } from '@services/records/leads';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import {
  getLastUpdateActivity,
  hasChangedCustomer,
  type SiteVisit,
  validateCustomerAgeAndOccupationTodo,
} from './site-visit';
import { ageAndOccupationUpdate, siteVisitUpdate } from './site-visit-requests';

type Ending = Pick<Step<unknown>, 'toast' | 'success' | 'done'>;

/** The two steps that write a site visit. Each updates the lead and then, if that has changed, the customer. */
export class SiteVisitSteps {
  private readonly leads = inject(Leads);
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly submit = submitter();

  constructor(
    private readonly detail: LeadDetail,
    private readonly dealerCode: Signal<string>,
  ) {}

  save(lead: LeadInfo, visit: SiteVisit): void {
    const withCustomer = hasChangedCustomer(visit, lead);
    const saved: Ending = {
      toast: withCustomer ? 'Lead Details Updated Successfully.' : 'Data Saved Successfully.',
      done: () => this.detail.getLeadByID(),
    };
    void this.submit({
      send: () => this.updateLead(lead, visit, lead.CURRENT_STAGE, getLastUpdateActivity(visit, lead)),
      ...(withCustomer ? { done: () => this.updateCustomerDetailToDo(lead, visit, saved) } : saved),
    });
  }

  initiateDesign(lead: LeadInfo, visit: SiteVisit): void {
    const withCustomer = hasChangedCustomer(visit, lead);
    const moved: Ending = {
      success: 'The lead has been moved to design stage.',
      done: () => this.navigation.moveOnTo('DesignListPage'),
    };
    void this.submit({
      checks: [
        [compareDates(visit.followUpDate), 'Followup date cannot be past date.'],
        // Checked this early because the move can't be taken back.
        ...(withCustomer ? validateCustomerAgeAndOccupationTodo(visit) : []),
      ],
      confirm: [
        'Please Confirm the Email ID of Customer : ',
        { strong: `"${lead.EMAIL ?? ''}".` },
        'Do you still want to move this lead to Design stage?',
      ],
      send: () => this.updateLead(lead, visit, 'DESIGN', 'INITIATE_DESIGN'),
      ...(withCustomer ? { done: () => this.updateCustomerDetailToDo(lead, visit, moved) } : moved),
    });
  }

  private updateLead(lead: LeadInfo, visit: SiteVisit, CURRENT_STAGE: Stage, LAST_UPDATE_ACTIVITY?: string) {
    const step = { CURRENT_STAGE, LAST_UPDATE_ACTIVITY, LAST_UPDATED_BY: this.user.USERNAME() };
    return this.leads.update(siteVisitUpdate(lead, visit, step));
  }

  /** The lead itself is stored by now, so it is loaded again also when this fails. */
  private async updateCustomerDetailToDo(lead: LeadInfo, visit: SiteVisit, ending: Ending): Promise<void> {
    const body = ageAndOccupationUpdate(lead, visit, this.dealerCode());
    const isStored = await this.submit({
      checks: validateCustomerAgeAndOccupationTodo(visit),
      send: () => this.http.putMethod(ApiEndpoints.updateCustomer, body),
      ...ending,
    });
    if (!isStored) await this.detail.getLeadByID();
  }
}
