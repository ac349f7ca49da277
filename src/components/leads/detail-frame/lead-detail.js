import { computed, inject, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { customerChecks, customerUpdate, } from '@services/records/lead-capture/customer-update';
import { Customers } from '@services/records/lead-capture/customers';
import { LoadedLead } from '../loaded-lead';
import { DESIGNERS, groupOf, isOneOf } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
/** Who may work on a lead. The stages differ in this on purpose. */
export const MAY_EDIT = {
    designationIsOwnerGroup: (lead, user) => user.DESIGNATION() === lead.OWNER_GROUP,
    designationEndsInOwnerGroup: (lead, user) => groupOf(user.DESIGNATION()) === lead.OWNER_GROUP,
    designationContainsOwnerGroup: (lead, user) => user.DESIGNATION().includes(lead.OWNER_GROUP ?? ''),
    dealerIsOwner: (lead) => lead.OWNER === lead.AGENT_CODE,
    everybody: () => true,
    allButDesigners: (_lead, user) => !isOneOf(user.DESIGNATION(), DESIGNERS),
};
/**
 * The lead of a stage detail screen, loaded each time the screen is entered, and the state of the frame
 * around it. Create it in the screen's class and hand it to `DetailFrameComponent`.
 */
export class LeadDetail {
    settings;
    customers = inject(Customers);
    loader = inject(Loader);
    user = inject(UserService);
    submit = submitter();
    source;
    notOwner = signal(false);
    typedEdits = signal(undefined);
    /** Absent until it is loaded, and after a failed load. */
    lead = computed(() => this.source.lead());
    loadFailed = computed(() => this.source.loadFailed());
    selectedSegment = signal('todo');
    /** The lead is lost or in another stage, or a move or hand-over was stored since it was loaded. */
    hasMovedOn = computed(() => {
        const lead = this.lead();
        return !!lead && (this.source.hasMoved() || !this.settings.stages.includes(lead.CURRENT_STAGE));
    });
    /** Read-only mode. */
    disableField = computed(() => this.notOwner() || this.hasMovedOn() || (this.user.ISDNO() && !this.settings.openToDno));
    isEditingCustomer = signal(false);
    /** Whether leaving now would lose something. */
    hasUnsavedEntries = computed(() => !this.hasMovedOn() && this.source.hasUnsavedEntries());
    constructor(settings) {
        this.settings = settings;
        this.source = new LoadedLead(settings.leadId, settings.dealerCode, () => this.read());
        onScreenEnter(() => this.getLeadByID());
    }
    getLeadByID() {
        return this.loader.during(this.read());
    }
    /** The entries of the screen's form, which outlast every load. */
    draft(form) {
        return this.source.draft(form);
    }
    /** As `Leads.step`, for this lead: `detail.step((lead) => visitUpdate(lead, visit.onto(lead), …))`. */
    step(updateOf, channel) {
        return this.source.step(updateOf, channel);
    }
    discardEntries() {
        this.source.discardEntries();
    }
    async read() {
        const { mayEdit, decidesAnew, loaded } = this.settings;
        const lead = await this.source.load();
        if (this.loadFailed())
            this.dropCustomerEdits();
        if (!lead)
            return;
        // What can't be saved any more must not look like what is stored.
        if (this.hasMovedOn())
            this.discardEntries();
        const notOwner = !this.user.ISADMIN() && !mayEdit(lead, this.user);
        this.notOwner.update((before) => notOwner || (before && !decidesAnew));
        loaded?.(lead);
    }
    segmentChanged(segment) {
        this.selectedSegment.set(segment);
        this.dropCustomerEdits();
    }
    editedData(edits) {
        this.typedEdits.set(edits);
    }
    async updateCustomerDetail(lead) {
        const { dealerCode, customerFields } = this.settings;
        const edits = this.typedEdits();
        if (!edits)
            return this.segmentChanged('todo');
        await this.submit({
            checks: customerChecks(edits, customerFields),
            send: () => this.customers.update(lead, (current) => customerUpdate(current, dealerCode(), edits, customerFields)),
            toast: 'Customer Detail Updated Successfully.',
            done: () => this.segmentChanged('todo'),
        });
    }
    /** What was typed ends with the view that showed it. */
    dropCustomerEdits() {
        this.isEditingCustomer.set(false);
        this.typedEdits.set(undefined);
    }
}
