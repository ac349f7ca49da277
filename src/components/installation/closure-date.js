import { computed, inject } from '@angular/core';
import { disabled, form } from '@angular/forms/signals';
import { installationUpdate, } from '@services/records/installation/installation-update';
import { day, leadForm } from '@services/records/leads/lead-form';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
const CLOSURE = leadForm({
    expectedClosureDate: day('EXPECTED_CLOSURE_DATE', 'EXPECTED_CLOSURE_DATE_FORMATTED'),
});
/**
 * The expected closure date of the installation and closure details, which each of their updates carries. Create it in
 * the screen's class.
 */
export class ClosureDate {
    detail;
    user = inject(UserService);
    draft;
    field;
    day = computed(() => this.draft.entries().expectedClosureDate);
    constructor(detail) {
        this.detail = detail;
        this.draft = detail.draft(CLOSURE);
        this.field = form(this.draft.entries, (path) => disabled(path, { when: () => detail.disableField() })).expectedClosureDate;
    }
    notPast() {
        return [compareDates(this.day()), 'Expected closure date cannot be past date.'];
    }
    /** Unlike a move, saving takes a past day. */
    saving() {
        return {
            send: () => this.updateLead({ LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE' }),
            toast: 'Data Saved Successfully.',
        };
    }
    updateLead(step) {
        return this.detail.step((lead) => installationUpdate(lead, this.user.USERNAME(), {
            ...CLOSURE.send(this.draft.onto(lead)),
            OWNER_GROUP: 'DESIGNER',
            ...step,
        }));
    }
}
