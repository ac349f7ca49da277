import { computed, inject } from '@angular/core';
import { disabled, form } from '@angular/forms/signals';
import { UserService } from '@services/session/user.service';
import { AMOUNTS, amountRules, checkAmounts } from './amounts';
import { amountsUpdate } from './amounts-update';
/** The amounts of a booked kitchen and their "Save". Create it in the screen's class. */
export class BookedAmounts {
    detail;
    submit;
    user = inject(UserService);
    typed;
    form;
    checks = computed(() => checkAmounts(this.typed.entries()));
    /** It takes the screen's own `submitter()`, so that a save can't overtake a step that moves the lead. */
    constructor(detail, submit) {
        this.detail = detail;
        this.submit = submit;
        this.typed = detail.draft(AMOUNTS);
        this.form = form(this.typed.entries, (path) => {
            disabled(path, { when: () => detail.disableField() });
            amountRules(path);
        });
    }
    /** The lead's update with the typed amounts, and the fields that the step sends otherwise. */
    update(lead, own) {
        return amountsUpdate(lead, this.typed.onto(lead), this.user.USERNAME(), own);
    }
    async designerSave(own) {
        await this.submit({
            checks: this.checks(),
            send: () => this.detail.step((lead) => this.update(lead, own?.(lead))),
            toast: 'Data Saved Successfully.',
        });
    }
}
