import { computed, inject, signal } from '@angular/core';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { JobForms } from '@services/records/installation/job-forms';
import { installationUpdate } from '@services/records/installation/installation-update';
import { Leads } from '@services/records/leads/leads';
import { LoadedLead } from '@components/leads/loaded-lead';
import { failureText, RECORDED_MEANWHILE } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { isUnclear, Writes } from '@services/writes/writes';
export const SUBMIT_QUESTION = 'Are you sure you want to submit the form?';
const UNFINISHED = 'The form is stored, but not all that belongs to it. Please submit it again to complete it.';
/** A form of a finished job: it is stored, and then its step is named on the lead. Create it in the screen's class. */
export class LeadForm {
    forms = inject(JobForms);
    leads = inject(Leads);
    writes = inject(Writes);
    user = inject(UserService);
    send = submitter();
    back = screenCloser();
    stored = signal(false);
    leadInfo;
    /** A stored form stands and can't be changed: a retry sends only what is missing. */
    isStored = this.stored.asReadonly();
    isUnfinished = signal(false);
    notice = computed(() => (this.isUnfinished() ? UNFINISHED : undefined));
    constructor(leadId, dealerCode) {
        this.leadInfo = new LoadedLead(leadId, dealerCode);
    }
    /** For a form with questions of its own: whether it is being sent already. */
    resume() {
        return this.send.resume();
    }
    async submit({ activity, store, attach, ...texts }) {
        const lead = this.leadInfo.lead();
        if (!lead)
            return;
        await this.send({
            ...texts,
            checks: [[!this.leadInfo.hasMoved(), "This lead has moved on and can't be changed here."]],
            send: async (once) => {
                await once('form', () => store(lead)).catch((failure) => this.completeOther(lead, activity, failure));
                this.stored.set(true);
                this.isUnfinished.set(true);
                await attach?.(lead, once);
                await this.nameStep(lead, activity);
                this.isUnfinished.set(false);
            },
            done: this.back,
        });
    }
    nameStep(lead, activity) {
        return this.leads.step(lead, (current) => installationUpdate(current, this.user.USERNAME(), { LAST_UPDATE_ACTIVITY: activity }));
    }
    /** A form that is there already can lack its step. Nothing else would name it, and the site could never be closed. */
    async completeOther(lead, activity, failure) {
        // If it is stored after all, its files must follow, so the next try has to be the same.
        this.stored.set(isUnclear(failure));
        if (failureText(failure) === RECORDED_MEANWHILE) {
            await this.writes.underWay(lead.SITE_ID);
            if (!(await this.forms.isNamed(lead, activity)))
                await this.nameStep(lead, activity);
        }
        throw failure;
    }
}
