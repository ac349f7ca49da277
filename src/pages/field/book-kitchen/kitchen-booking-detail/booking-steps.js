import { inject } from '@angular/core';
import { checkAmounts } from '@components/design/quotation/amounts';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { HandOverConsent, lockedWith } from '@services/design-platform/hand-over-consent';
import { Dialogs } from '@services/feedback/dialogs';
import { firstFailure, submitter } from '@services/feedback/submitter';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { screenMover } from '@services/navigation/screen-hooks';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { confirmedTypes } from './booking';
import { approvalRequest, bookingSave, techCheckBypass, techCheckRequest } from './booking-requests';
import { techCheckRefusal } from './tech-check-state';
const CONFIRMATIONS = {
    projectType: { name: 'project type', activity: 'PROJECT_TYPE_CONFIRMED' },
    finishType: { name: 'finish type', activity: 'FINISH_TYPE_CONFIRMED' },
};
const CONSENT = {
    loading: 'Fetching errors in Finalized design if any...',
    lookupFailed: 'Unable to fetch finalized design details.Please try again later.!!',
    notFound: 'No finalized design found.Please finalize a plenzo in Documents section under Site History Tab and then try again.!!',
    consequence: lockedWith('DNO'),
    question: 'Do you want to send this site for D&O Approval?',
};
/** The steps that write a booking's lead. */
export class BookingSteps {
    screen;
    mayDiscard;
    projects = inject(FinalizedProjects);
    leads = inject(Leads);
    consent = inject(HandOverConsent);
    dialogs = inject(Dialogs);
    toasts = inject(Toasts);
    user = inject(UserService);
    moveOnTo = screenMover();
    submit = submitter();
    constructor(screen, mayDiscard) {
        this.screen = screen;
        this.mayDiscard = mayDiscard;
    }
    updateLead(activity, confirm) {
        return this.submit({
            checks: checkAmounts(this.screen.booking().amounts),
            confirm,
            send: () => this.step((lead, booking, userId) => bookingSave(lead, booking, userId, activity)),
            toast: 'Data Saved Successfully.',
        });
    }
    /** A type is saved as soon as it is confirmed. One that wasn't saved must not look confirmed, so it is taken back. */
    async confirmType(lead, field) {
        const { name, activity } = CONFIRMATIONS[field];
        if (await this.updateLead(activity, `Are you sure you want to confirm the ${name}?`))
            return;
        this.screen.bookKitchenUpdateForm[field]().value.set(confirmedTypes(lead, this.screen.state())[field]);
    }
    async requestTechCheck() {
        if (!(await this.isTechCheckOpen()) || !(await this.mayDiscard()))
            return;
        await this.submit({
            confirm: 'Do you want to request tech check?',
            send: () => this.screen.detail.step((lead) => techCheckRequest(lead, this.user.USERNAME()), 'put'),
            success: 'HO Tech Check Request Raised.',
        });
    }
    async byPassTechCheck() {
        if (!(await this.isTechCheckOpen()))
            return;
        await this.submit({
            checks: checkAmounts(this.screen.booking().amounts),
            confirm: 'Do you want to by pass HO tech check?',
            send: () => this.step(techCheckBypass),
            success: 'You Have Bypassed Tech Check',
        });
    }
    async sendForApproval(lead) {
        if (this.submit.resume())
            return;
        const booking = this.screen.booking();
        const problem = firstFailure([
            [
                !!booking.kitchenReadyDate && compareDates(booking.kitchenReadyDate),
                'Expected ready date cannot be past date.',
            ],
            [compareDates(booking.followUpDate), 'Followup date cannot be past date.'],
            ...checkAmounts(booking.amounts),
        ]);
        if (problem)
            return this.toasts.showToast(problem);
        const finding = this.projects.getFinalizedProjectInfo(lead.SITE_ID, lead.SOURCE_OF_LEAD);
        const design = await this.consent.ask(finding.then(({ project }) => project), CONSENT);
        if (!design || this.screen.detail.hasMovedOn())
            return;
        await this.submit({
            send: async () => {
                await this.leads.stillWhere(lead);
                await this.lock(design);
                return this.step(approvalRequest);
            },
            success: 'The lead has been moved to D&O stage.',
            done: () => this.moveOnTo('DnoApprovalListPage'),
        });
    }
    step(updateOf) {
        const { detail, draft } = this.screen;
        return detail.step((lead) => updateOf(lead, draft.onto(lead), this.user.USERNAME()));
    }
    async lock(design) {
        if (Number(design.isLocked))
            return;
        await this.projects.updateProjectLockStatus('LOCK', design).catch((failure) => {
            this.toasts.showFailure(failure, 'Unexpected errror occured while updating design lock status.Please try again later.!!');
            throw new AlreadyTold();
        });
    }
    async isTechCheckOpen() {
        const state = this.screen.history.value();
        const refusal = state && techCheckRefusal(state);
        if (refusal)
            await this.dialogs.failureAlert(refusal);
        return !!state && !refusal;
    }
}
