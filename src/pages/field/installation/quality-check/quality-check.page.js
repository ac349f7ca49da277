import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { FORM_STEPS } from '@services/records/closure/closure';
import { JobForms } from '@services/records/installation/job-forms';
import { mapQuestions, QC_CHOICES, questionsOf, } from '@services/records/installation/qc-form';
import { allOf, Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { LeadForm } from '../lead-form';
/** The supervisor's check of a finished kitchen. From the service detail it shows the stored answers. */
let QualityCheckPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-quality-check',
            imports: [ChoiceComponent, EmptyStateComponent, FieldComponent, FormField, FormPageComponent],
            templateUrl: './quality-check.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QualityCheckPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QualityCheckPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        from = input();
        forms = inject(JobForms);
        loader = inject(Loader);
        dialogs = inject(Dialogs);
        user = inject(UserService);
        read = new Lookup();
        step = new LeadForm(this.leadId, this.dealerCode);
        isReadOnly = computed(() => this.from() === 'service');
        needs = computed(() => this.isReadOnly() ? this.read : allOf(this.read, this.step.leadInfo));
        check = linkedSignal(() => this.read.value() ?? { questionList: [], remarks: '' });
        form = form(this.check, (path) => disabled(path, { when: () => this.step.isStored() }));
        choices = QC_CHOICES;
        ngOnInit() {
            if (!this.isReadOnly())
                void this.step.leadInfo.load();
            void this.read.load(() => this.loader.during(this.isReadOnly() ? this.forms.qcForm(this.leadId()) : this.forms.qcQuestions()));
        }
        onSubmit() {
            const { questionList, remarks } = this.check();
            if (questionsOf(questionList).some((question) => !question.SELECTED_VALUE.trim()))
                return void this.dialogs.failureAlert('All radio options of the form must be selected');
            const record = {
                SITE_ID: this.leadId(),
                AGENT_CODE: this.dealerCode(),
                USER_ID: this.user.USERNAME(),
                QC_FORM_QUESTIONS: mapQuestions(questionList, (question) => ({ ...question, IS_SELECTED: true })),
                QC_REMARKS: remarks.trim().replaceAll('\n', ' '),
            };
            void this.step.submit({
                store: (lead) => this.forms.addQcForm(lead, record),
                activity: FORM_STEPS.qc,
                success: 'QC form has been submitted successfully.',
            });
        }
    };
    return QualityCheckPage = _classThis;
})();
export { QualityCheckPage };
