import { inject, type Signal } from '@angular/core';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import type { Draft } from '@components/leads/draft';
import { screenMover } from '@services/navigation/screen-hooks';
import { Customers } from '@services/records/lead-capture/customers';
import type { LeadInfo } from '@services/records/leads/lead';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { type Step, submitter } from '@services/writes/submitter';
import {
  getLastUpdateActivity,
  hasChangedCustomer,
  SITE_VISIT,
  type SiteVisit,
  validateCustomerAgeAndOccupationTodo,
} from './site-visit';
import { ageAndOccupationUpdate, siteVisitUpdate } from './site-visit-requests';

type Ending = Pick<Step<LeadInfo>, 'toast' | 'success' | 'done' | 'letsTypeOn'>;

/** The two steps that send a site visit. Each updates the lead and then, if it has changed, the customer. */
export class SiteVisitSteps {
  private readonly customers = inject(Customers);
  private readonly user = inject(UserService);
  private readonly moveOnTo = screenMover();
  private readonly submit = submitter();

  constructor(
    private readonly detail: LeadDetail,
    private readonly visit: Draft<SiteVisit>,
    private readonly dealerCode: Signal<string>,
  ) {}

  save(lead: LeadInfo): void {
    const changesCustomer = hasChangedCustomer(this.visit.entries(), lead);
    void this.submit({
      letsTypeOn: true,
      send: () => this.updateLead(getLastUpdateActivity),
      ...this.afterCustomer(lead, {
        letsTypeOn: true,
        toast: changesCustomer ? 'Lead Details Updated Successfully.' : 'Data Saved Successfully.',
      }),
    });
  }

  initiateDesign(lead: LeadInfo): void {
    const visit = this.visit.entries();
    void this.submit({
      checks: [
        [compareDates(visit.followUpDate), 'Followup date cannot be past date.'],
        // Checked before the lead is updated, because its move can't be undone.
        ...(hasChangedCustomer(visit, lead) ? validateCustomerAgeAndOccupationTodo(visit) : []),
      ],
      confirm: [
        'Please Confirm the Email ID of Customer : ',
        { strong: `"${lead.EMAIL}".` },
        'Do you still want to move this lead to Design stage?',
      ],
      takesAlong: [this.visit],
      send: () => this.updateLead(() => 'INITIATE_DESIGN', 'DESIGN'),
      ...this.afterCustomer(lead, {
        success: 'The lead has been moved to design stage.',
        done: () => this.moveOnTo('DesignListPage'),
      }),
    });
  }

  private updateLead(activity: typeof getLastUpdateActivity, movesTo?: 'DESIGN'): Promise<LeadInfo> {
    return this.detail.step((lead, typed) => {
      const visit = typed(this.visit);
      return siteVisitUpdate(lead, visit, {
        CURRENT_STAGE: movesTo ?? lead.CURRENT_STAGE,
        LAST_UPDATE_ACTIVITY: activity(visit, lead),
        LAST_UPDATED_BY: this.user.USERNAME(),
      });
    });
  }

  /** Puts the customer's update, if there is one, between the update of the lead and the step's end. */
  private afterCustomer(lead: LeadInfo, ending: Ending): Ending {
    const visit = this.visit.entries();
    if (!hasChangedCustomer(visit, lead)) return ending;
    const update = (stored: LeadInfo) =>
      this.customers.update(stored, (current) => {
        const merged = SITE_VISIT.merge(visit, SITE_VISIT.read(lead), SITE_VISIT.read(current));
        return ageAndOccupationUpdate(current, merged, this.dealerCode());
      });
    return {
      done: async (stored) => {
        const isStored = await this.submit({
          checks: validateCustomerAgeAndOccupationTodo(visit),
          send: () => update(stored),
          ...ending,
        });
        // The lead itself is already stored, and may have moved.
        if (!isStored) await this.detail.getLeadByID();
      },
    };
  }
}
