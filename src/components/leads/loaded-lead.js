import { computed, inject, signal } from '@angular/core';
import { concerns, isLost, moves, onLeadStored } from '@services/records/leads/lead-changes';
import { Leads } from '@services/records/leads/leads';
import { followWrites } from '@services/writes/follow';
import { Draft } from './draft';
/** The lead that a screen was opened for. It is read again after each write about it. Create it in the screen's class. */
export class LoadedLead {
    leadId;
    dealerCode;
    leads = inject(Leads);
    record = signal(undefined);
    failed = signal(false);
    moveStored = signal(false);
    hasLeft = signal(false);
    drafts = signal([]);
    reading;
    isFollowing = false;
    /** Absent until it is loaded, and after a failed load. */
    lead = this.record.asReadonly();
    loadFailed = this.failed.asReadonly();
    state = computed(() => this.lead() ? 'answered' : this.failed() ? 'failed' : 'loading');
    /** The lead is lost, or a move was stored since it was loaded. The screen takes no step any more. */
    hasMoved = computed(() => this.moveStored() || isLost(this.lead() ?? {}));
    hasUnsavedEntries = computed(() => this.drafts().some((draft) => draft.hasChanged()));
    /** Where a read again means more than `load`, `readAgain` does it. */
    constructor(leadId, dealerCode, readAgain = () => this.load()) {
        this.leadId = leadId;
        this.dealerCode = dealerCode;
        onLeadStored((change) => {
            const lead = this.lead();
            if (!lead || !concerns(change, lead) || !moves(change, lead))
                return;
            this.moveStored.set(true);
            this.hasLeft.set(isLost(change) || (!!change.CURRENT_STAGE && change.CURRENT_STAGE !== lead.CURRENT_STAGE));
        });
        // Once the lead has left its stage, there is nothing more to do here, and mostly the screen is about to close.
        followWrites(leadId, () => {
            if (this.hasLeft())
                return;
            this.isFollowing = true;
            readAgain();
        });
    }
    /** Never rejects, and gives nothing when it failed. Several calls at once are one read. */
    load() {
        this.reading ??= this.read().finally(() => (this.reading = undefined));
        return this.reading;
    }
    /** As `load`, for a read that can't do without it. */
    async require() {
        const lead = await this.load();
        if (!lead)
            throw new Error('The lead could not be loaded');
        return lead;
    }
    retry() {
        this.failed.set(false);
        return this.load();
    }
    /** The entries of a form over this lead. */
    draft(form) {
        const draft = new Draft(form, this.lead);
        this.drafts.update((drafts) => [...drafts, draft]);
        return draft;
    }
    discardEntries() {
        for (const draft of this.drafts())
            draft.discard();
    }
    /** As `Leads.step`, for the lead as it shows here: `detail.step((lead) => visitUpdate(lead, visit.onto(lead)))`. */
    async step(updateOf, channel) {
        const seen = this.lead();
        if (!seen)
            throw new Error('A lead must be loaded before it is updated');
        const stored = await this.leads.step(seen, updateOf, channel);
        for (const draft of this.drafts())
            draft.stored(stored);
        return stored;
    }
    async read() {
        const { isFollowing } = this;
        this.isFollowing = false;
        const lead = await this.leads
            .loadLead(this.leadId(), this.dealerCode())
            .catch((failure) => void console.warn('The lead could not be loaded', failure));
        // The lead that shows is better than none, and each step reads it again anyway.
        if (!lead && isFollowing && this.record())
            return undefined;
        this.record.set(lead);
        this.failed.set(!lead);
        this.moveStored.set(false);
        this.hasLeft.set(false);
        return lead;
    }
}
