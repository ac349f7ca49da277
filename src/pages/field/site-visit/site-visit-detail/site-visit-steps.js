import { inject } from '@angular/core';
import { submitter } from '@services/feedback/submitter';
import { screenMover } from '@services/navigation/screen-hooks';
import { Customers } from '@services/records/lead-capture/customers';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { getLastUpdateActivity, hasChangedCustomer, validateCustomerAgeAndOccupationTodo, } from './site-visit';
import { ageAndOccupationUpdate, siteVisitUpdate } from './site-visit-requests';
/** The two steps that write a site visit. Each updates the lead and then, if that has changed, the customer. */
export class SiteVisitSteps {
    detail;
    visit;
    dealerCode;
    customers = inject(Customers);
    user = inject(UserService);
    moveOnTo = screenMover();
    submit = submitter();
    constructor(detail, visit, dealerCode) {
        this.detail = detail;
        this.visit = visit;
        this.dealerCode = dealerCode;
    }
    save(lead) {
        const changesCustomer = hasChangedCustomer(this.visit.entries(), lead);
        void this.submit({
            send: () => this.updateLead(getLastUpdateActivity),
            ...this.afterCustomer(lead, {
                toast: changesCustomer ? 'Lead Details Updated Successfully.' : 'Data Saved Successfully.',
            }),
        });
    }
    initiateDesign(lead) {
        const visit = this.visit.entries();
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
            send: () => this.updateLead(() => 'INITIATE_DESIGN', 'DESIGN'),
            ...this.afterCustomer(lead, {
                success: 'The lead has been moved to design stage.',
                done: () => this.moveOnTo('DesignListPage'),
            }),
        });
    }
    updateLead(activity, movesTo) {
        return this.detail.step((lead) => {
            const visit = this.visit.onto(lead);
            return siteVisitUpdate(lead, visit, {
                CURRENT_STAGE: movesTo ?? lead.CURRENT_STAGE,
                LAST_UPDATE_ACTIVITY: activity(visit, lead),
                LAST_UPDATED_BY: this.user.USERNAME(),
            });
        });
    }
    /** Puts the customer's update, if there is one, between the lead's and the step's ending. */
    afterCustomer(lead, ending) {
        const visit = this.visit.entries();
        if (!hasChangedCustomer(visit, lead))
            return ending;
        const update = (stored) => this.customers.update(stored, (current) => ageAndOccupationUpdate(current, visit, this.dealerCode()));
        return {
            done: async (stored) => {
                const isStored = await this.submit({
                    checks: validateCustomerAgeAndOccupationTodo(visit),
                    send: () => update(stored),
                    ...ending,
                });
                // The lead itself has moved by now, if it was to.
                if (!isStored)
                    await this.detail.getLeadByID();
            },
        };
    }
}
