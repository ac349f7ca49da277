import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { PLAN_QUESTION, PLAN_SUCCESS, SiteVisitDraft } from '@components/planner/site-visit-draft';
import { SiteVisitFormComponent } from '@components/planner/site-visit-form.component';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Leads } from '@services/records/leads/leads';
import { LoadedLead } from '@components/leads/loaded-lead';
import { UserService } from '@services/session/user.service';
import { siteCheckUpdate } from './site-check-update';
/** A supervisor plans the technical site check of a booked kitchen, and so confirms it on the lead. */
let SiteCheckVisitPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-check-visit',
            imports: [FormPageComponent, SiteVisitFormComponent],
            templateUrl: './site-check-visit.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteCheckVisitPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteCheckVisitPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        leads = inject(Leads);
        loader = inject(Loader);
        toasts = inject(Toasts);
        back = screenCloser();
        user = inject(UserService);
        submit = submitter();
        otherReason = 'Any Other Reason';
        leadInfo = new LoadedLead(this.leadId, this.dealerCode);
        /** A stored plan stands: after a failed update of the lead, only that is sent again. */
        isPlanned = signal(false);
        isUnconfirmed = signal(false);
        draft = new SiteVisitDraft({
            leadId: this.leadId,
            reasonList: signal(['Final Measurement', 'RORI Marking', this.otherReason]),
            isLocked: this.isPlanned,
        });
        canSubmit = computed(() => !!this.leadInfo.lead() &&
            !this.leadInfo.hasMoved() &&
            // Once it is planned, its reasons are no new ones any more.
            (this.isPlanned() || this.draft.hasNewReason()) &&
            this.draft.hasDayAndSlot());
        ngOnInit() {
            void this.leadInfo.load();
            void this.loader.during(this.draft.getPlannerList());
        }
        confirmAlert() {
            const lead = this.leadInfo.lead();
            if (!lead)
                return;
            void this.submit({
                confirm: PLAN_QUESTION,
                send: () => this.onSubmit(lead),
                failed: (failure) => this.failed(failure),
                success: PLAN_SUCCESS,
                done: this.back,
            });
        }
        async onSubmit(lead) {
            const visitDate = this.draft.form.visitDate().value();
            if (!this.isPlanned())
                await this.draft.planVisit(lead);
            this.isPlanned.set(true);
            await this.testUpdate(lead, visitDate);
            this.isUnconfirmed.set(false);
        }
        testUpdate(lead, visitDate) {
            const sender = { AGENT_CODE: this.dealerCode(), LAST_UPDATED_BY: this.user.USERNAME() };
            return this.leads.step(lead, (current) => siteCheckUpdate(current, visitDate, sender), 'put');
        }
        failed(failure) {
            this.isUnconfirmed.set(this.isPlanned());
            this.toasts.showFailure(failure);
        }
    };
    return SiteCheckVisitPage = _classThis;
})();
export { SiteCheckVisitPage };
