import { inject, type Signal } from '@angular/core';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import { type Step, submitter } from '@services/feedback/submitter';
import { screenMover } from '@services/navigation/screen-hooks';
import { Customers } from '@services/records/lead-capture/customers';
import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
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
  private readonly customers = inject(Customers);
  private readonly user = inject(UserService);
  private readonly moveOnTo = screenMover();
  private readonly submit = submitter();

  constructor(
    private readonly detail: LeadDetail,
    private readonly dealerCode: Signal<string>,
  ) {}

  save(lead: LeadInfo, visit: SiteVisit): void {
    void this.submit({
      send: () => this.updateLead(lead, visit, lead.CURRENT_STAGE, getLastUpdateActivity(visit, lead)),
      ...this.afterCustomer(lead, visit, {
        toast: hasChangedCustomer(visit, lead)
          ? 'Lead Details Updated Successfully.'
          : 'Data Saved Successfully.',
        done: () => this.detail.getLeadByID(),
      }),
    });
  }

  initiateDesign(lead: LeadInfo, visit: SiteVisit): void {
    void this.submit({
      checks: [
        [compareDates(visit.followUpDate), 'Followup date cannot be past date.'],
        // Checked this early because the move can't be taken back.
        ...(hasChangedCustomer(visit, lead) ? validateCustomerAgeAndOccupationTodo(visit) : []),
      ],
      confirm: [
        'Please Confirm the Email ID of Customer : ',
        { strong: `"${lead.EMAIL ?? ''}".` },
        'Do you still want to move this lead to Design stage?',
      ],
      send: () => this.updateLead(lead, visit, 'DESIGN', 'INITIATE_DESIGN'),
      ...this.afterCustomer(lead, visit, {
        success: 'The lead has been moved to design stage.',
        done: () => this.moveOnTo('DesignListPage'),
      }),
    });
  }

  private updateLead(lead: LeadInfo, visit: SiteVisit, CURRENT_STAGE: Stage, LAST_UPDATE_ACTIVITY?: string) {
    const step = { CURRENT_STAGE, LAST_UPDATE_ACTIVITY, LAST_UPDATED_BY: this.user.USERNAME() };
    return this.leads.update(siteVisitUpdate(lead, visit, step));
  }

  /** Puts the customer's update, if there is one, between the lead's and the step's ending. */
  private afterCustomer(lead: LeadInfo, visit: SiteVisit, ending: Ending): Ending {
    if (!hasChangedCustomer(visit, lead)) return ending;
    return { done: () => this.updateCustomerDetailToDo(lead, visit, ending) };
  }

  /** The lead itself is stored by now, so it is loaded again also when this fails. */
  private async updateCustomerDetailToDo(lead: LeadInfo, visit: SiteVisit, ending: Ending): Promise<void> {
    const isStored = await this.submit({
      checks: validateCustomerAgeAndOccupationTodo(visit),
      send: () => this.customers.update(ageAndOccupationUpdate(lead, visit, this.dealerCode())),
      ...ending,
    });
    if (!isStored) await this.detail.getLeadByID();
  }
}
