import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { AssignmentHelpComponent } from '@components/carpenters/assignment-help.component';
import { PlanSender } from '@components/carpenters/plan-sender';
import { SlotPlan } from '@components/carpenters/slot-plan';
import { SlotPlannerComponent } from '@components/carpenters/slot-planner.component';
import { VISIT_REASONS } from '@components/carpenters/slot-rules';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup } from '@services/requests/lookup';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { dayOf, isSelfVisit, OTHERS, selfVisitOf, selfVisitRequest } from './self-visit';
/** Makes or changes a plan of the weekly planner: a carpenter's slots, or the supervisor's own half days. */
let VisitPlanPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-visit-plan',
            imports: [
                AssignmentHelpComponent,
                ChoiceComponent,
                FieldComponent,
                FormField,
                IonContent,
                LoadFailedComponent,
                PageHeaderComponent,
                SelectComponent,
                SlotPlannerComponent,
            ],
            templateUrl: './visit-plan.page.html',
            styles: '.halves { display: flex; gap: var(--space-5); }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var VisitPlanPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            VisitPlanPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param = input.required();
        masterData = inject(MasterData);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        user = inject(UserService);
        visitPlans = inject(VisitPlans);
        sender = new PlanSender();
        OTHERS = OTHERS;
        titles = computed(() => this.param().name.split('-'));
        visitTypes = computed(() => {
            if (this.param().visitType === 'CARPENTER_VISIT')
                return ['Carpenter'];
            return isSelfVisit(this.param()) ? ['Self'] : ['Carpenter', 'Self'];
        });
        seletedVisit = signal('');
        isCarpenter = computed(() => this.seletedVisit() === 'Carpenter');
        reasonList = new Lookup();
        self = linkedSignal(() => selfVisitOf(this.param()));
        selfForm = form(this.self);
        plan = new SlotPlan({
            siteId: () => this.param().siteId,
            listedFirst: () => this.param().carpenderAssignedId,
            firstDay: () => dayOf(this.param()),
            reasons: () => VISIT_REASONS,
            tellSuccess: () => this.presentAlert('Carpenter'),
            tellLoadFailure: this.sender.tellFailure,
        });
        ngOnInit() {
            this.radioChange(this.visitTypes().includes('Self') ? 'Self' : 'Carpenter');
        }
        radioChange(type) {
            this.seletedVisit.set(type);
            void (this.isCarpenter() ? this.plan.getCarpenters() : this.getReasonForVisit());
        }
        async getReasonForVisit() {
            const read = async () => [
                ...(await this.masterData.masterList('REASON_SITE_VISIT')).map((row) => row.VALUE),
                OTHERS,
            ];
            await this.loader.during(this.reasonList.load(read, this.sender.tellFailure));
        }
        async selfSubmit() {
            const visit = this.self();
            if (!visit.selectedReasons)
                return this.toasts.showToast('Please select All the fields');
            if (!visit.halves.first && !visit.halves.second)
                return this.toasts.showToast('Please select Period');
            const { visitId, selectedList } = this.param();
            const request = selfVisitRequest(visit, this.param(), this.user.USERNAME());
            await this.sender.send(() => visitId ? this.visitPlans.changeVisit(request, selectedList) : this.visitPlans.planVisit(request), () => this.presentAlert('Self'));
        }
        presentAlert(type) {
            return this.dialogs.notice('Success!', `Visit has been planned for ${type} Successfully`);
        }
    };
    return VisitPlanPage = _classThis;
})();
export { VisitPlanPage };
