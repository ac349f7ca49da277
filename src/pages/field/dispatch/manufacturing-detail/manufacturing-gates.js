import { computed, effect, inject, untracked } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { THIRTY_PERCENT_KINDS, } from '@services/records/book-kitchen/payment-details';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { isAnswered } from '@services/records/installation/site-readiness';
import { SiteReadinessForms } from '@services/records/installation/site-readiness-forms';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { allOf, Lookup } from '@services/requests/lookup';
import { followWrites } from '@services/writes/follow';
/** What must be in place before the goods leave the factory. It is read anew each time the screen is entered. */
export class ManufacturingGates {
    lead;
    dispatches = inject(Dispatches);
    forms = inject(SiteReadinessForms);
    toasts = inject(Toasts);
    answers = new Lookup();
    evidence = new Lookup();
    payment = new Lookup();
    paymentData = this.payment.value;
    /** Who has paid the 30%, if anybody has. */
    payer = computed(() => {
        const row = this.paymentData();
        return row && (row.TYPE_OF_PAYMENT === THIRTY_PERCENT_KINDS.dealer ? 'dealer' : 'customer');
    });
    /** The instruction has no record of its own: its address on the payment's row is the sign of it. */
    isDispatchInsFilled = computed(() => !!this.paymentData()?.ADDRESS);
    instructionOne = new Lookup();
    isProjectTypeSmall = computed(() => isProjectTypeSmall(this.lead()));
    /** Answers that were saved without submitting count too. */
    siteReadinessFormStatus = computed(() => !!this.answers.value());
    isSiteFormFilled = computed(() => this.siteReadinessFormStatus() && !!this.evidence.value());
    readiness = computed(() => this.siteReadinessFormStatus() ? this.evidence : this.answers);
    paymentAndReadiness = computed(() => allOf(this.payment, this.readiness()));
    /** The reads that decide where the instruction's row leads. */
    instruction = computed(() => this.isProjectTypeSmall() || this.isDispatchInsFilled() ? this.payment : this.paymentAndReadiness());
    isSiteReady = computed(() => this.isProjectTypeSmall() || this.isSiteFormFilled());
    areMet = computed(() => this.isDispatchInsFilled() && this.isSiteReady());
    constructor(leadId, dealerCode, lead) {
        this.lead = lead;
        onScreenEnter(() => this.load(leadId(), dealerCode()));
        followWrites(leadId, () => this.load(leadId(), dealerCode()));
        // The evidence is filed under the project type, so its lookup waits for the lead as well as for the form.
        const projectType = computed(() => lead() && (lead()?.PROJECT_TYPE ?? ''));
        effect(() => {
            const type = projectType();
            if (type !== undefined && this.siteReadinessFormStatus())
                untracked(() => this.getSiteReadinessImgList(leadId(), type));
        });
    }
    load(siteId, dealerCode) {
        void this.payment.load(() => this.dispatches.getInstructionRow(siteId));
        void this.instructionOne.load(() => this.dispatches.getDisatchInsOneInfo(siteId));
        void this.answers.load(async () => {
            const saved = await this.forms.checkSiteReadiness(siteId, dealerCode);
            return !!saved && isAnswered(saved.FORM_OPTIONS);
        });
    }
    getSiteReadinessImgList(siteId, projectType) {
        void this.evidence.load(async () => (await this.forms.evidence(siteId, projectType)).length > 0, (failure) => this.toasts.showFailure(failure));
    }
}
