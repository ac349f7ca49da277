import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField, pattern, required } from '@angular/forms/signals';
import { LoadedLead } from '@components/leads/loaded-lead';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { SearchPickComponent } from '@components/ui/form/search-pick.component';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { isOfOpenCabinet, rmPlanOf, } from '@services/records/design/rm-plan';
import { RmPlans } from '@services/records/design/rm-plans';
import { prefilled } from '@services/records/leads/lead-form';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { RM_ROWS, RM_SECTIONS } from './rm-sections';
/** The materials planned for a lead's shutters, carcass and open cabinet. */
let RmPlanningPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-rm-planning',
            imports: [ChoiceComponent, FieldComponent, FormField, FormPageComponent, SearchPickComponent],
            templateUrl: './rm-planning.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RmPlanningPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RmPlanningPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        plans = inject(RmPlans);
        loader = inject(Loader);
        back = screenCloser();
        submit = submitter();
        user = inject(UserService);
        /** The form waits for both: saving an empty one would replace a plan that nobody has seen. */
        stored = new Lookup();
        storedPlan = signal(rmPlanOf());
        lead = new LoadedLead(this.leadId, this.dealerCode, () => this.stored.retry());
        draft = this.lead.draft(prefilled(() => this.storedPlan()));
        plan = this.draft.entries;
        rmForm = form(this.plan, (path) => {
            disabled(path, { when: () => this.user.ISDNO() });
            for (const { field, message } of RM_ROWS) {
                required(path[field], { message });
                pattern(path[field], /\S/, { message });
                if (isOfOpenCabinet(field))
                    disabled(path[field], { when: ({ valueOf }) => valueOf(path.isOpenCabinet) === 'No' });
            }
        });
        /** An open cabinet's missing rows don't disable the button: they say so when it is pressed. */
        lacksMaterial = computed(() => RM_ROWS.some(({ field }) => !isOfOpenCabinet(field) && !this.plan()[field]));
        isBlank = computed(() => !RM_ROWS.some(({ field }) => this.plan()[field]));
        submitted = signal(false);
        sections = RM_SECTIONS;
        enableForm = ['Yes', 'No'];
        descriptionOf = (option) => option.DESCRIPTION;
        ngOnInit() {
            void this.stored.load(() => this.loader.during(this.read()));
        }
        onSubmit() {
            this.submitted.set(true);
            const lead = this.lead.lead();
            if (!lead)
                return;
            void this.submit({
                form: this.rmForm,
                send: () => this.plans.save(lead, (stored) => this.draft.over(stored)),
                toast: 'RM Planning Saved Successfully',
                done: this.back,
            });
        }
        async read() {
            const [options, plan] = await Promise.all([
                this.plans.getdropdown(),
                this.plans.getRmPlanning(this.leadId()),
                this.lead.require(),
            ]);
            this.storedPlan.set(plan);
            return options;
        }
    };
    return RmPlanningPage = _classThis;
})();
export { RmPlanningPage };
