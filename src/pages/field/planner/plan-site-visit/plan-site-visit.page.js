import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { PLAN_QUESTION, PLAN_SUCCESS, SiteVisitDraft } from '@components/planner/site-visit-draft';
import { SiteVisitFormComponent } from '@components/planner/site-visit-form.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { MasterData } from '@services/requests/master-data';
import { confirmed } from '@services/requests/replies';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
/** A supervisor plans a visit to a site that is being delivered, installed or closed. */
let PlanSiteVisitPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-plan-site-visit',
            imports: [FormPageComponent, SiteVisitFormComponent],
            templateUrl: './plan-site-visit.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PlanSiteVisitPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PlanSiteVisitPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        /** Every screen of a lead is given it; this one has no use for it. */
        dealerCode = input();
        masterData = inject(MasterData);
        loader = inject(Loader);
        dialogs = inject(Dialogs);
        back = screenCloser();
        user = inject(UserService);
        submit = submitter();
        reasonList = signal([]);
        isLocked = this.user.ISDNO() || this.user.isOneOf(DESIGNERS);
        hasFailed = signal(false);
        draft = new SiteVisitDraft({
            leadId: this.leadId,
            reasonList: this.reasonList,
            isLocked: () => this.isLocked,
        });
        canSubmit = computed(() => this.draft.hasDayAndSlot() && this.draft.options().some((option) => option.isChecked));
        ngOnInit() {
            this.load();
        }
        load() {
            void this.loader.during(this.getReasonForVisit());
        }
        /** The question comes before the check here, unlike in other steps. */
        async confirmAlert() {
            if (this.submit.resume() || !(await this.dialogs.ask(PLAN_QUESTION)))
                return;
            await this.submit({
                checks: [[this.draft.hasNewReason(), 'Please select atleast one reason']],
                send: () => this.draft.planVisit().then(confirmed),
                success: PLAN_SUCCESS,
                done: this.back,
            });
        }
        async getReasonForVisit() {
            const reasons = await this.masterData.visitReasons().catch(() => undefined);
            this.hasFailed.set(!reasons);
            if (!reasons)
                return;
            this.reasonList.set([...reasons, 'Others']);
            await this.draft.getPlannerList();
        }
    };
    return PlanSiteVisitPage = _classThis;
})();
export { PlanSiteVisitPage };
