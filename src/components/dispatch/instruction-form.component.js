import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { apply, disabled, form, FormField } from '@angular/forms/signals';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { AlreadyTold } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import { LoadedLead } from '../leads/loaded-lead';
import { allOf } from '@services/requests/lookup';
import { MasterData, optionsFrom } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { dayText, today } from '@services/values/dates';
import { ChoiceComponent } from '../ui/form/choice.component';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { DigitsOnlyDirective } from '../ui/form/digits-only.directive';
import { FieldComponent } from '../ui/form/field.component';
import { FormPageComponent } from '../ui/form/form-page.component';
import { trimControls } from '../ui/form/rules';
import { SelectComponent } from '../ui/form/select.component';
import { instructionOf, instructionRules, NO_ENTRIES } from './instruction-entries';
import { ValueListComponent } from '../ui/cards/value-list.component';
/** The screen of either dispatch instruction. It starts empty, and what it has stored can't be changed. */
let InstructionFormComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-instruction-form',
            imports: [
                DigitsOnlyDirective,
                ChoiceComponent,
                DateFieldComponent,
                FieldComponent,
                FormField,
                FormPageComponent,
                SelectComponent,
                ValueListComponent,
            ],
            templateUrl: './instruction-form.component.html',
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var InstructionFormComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            InstructionFormComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        settings = input.required();
        masterData = inject(MasterData);
        loader = inject(Loader);
        user = inject(UserService);
        submit = submitter();
        back = screenCloser();
        leadInfo = new LoadedLead(this.leadId, this.dealerCode);
        entries = signal(NO_ENTRIES);
        lead = this.leadInfo.lead;
        needs = computed(() => allOf(this.leadInfo, ...[this.settings().needs ?? []].flat()));
        hasMovedOn = computed(() => this.lead()?.CURRENT_STAGE !== 'ORDER_LOG' || this.leadInfo.hasMoved());
        addressForm = form(this.entries, (path) => {
            apply(path, instructionRules);
            disabled(path, { when: () => this.hasMovedOn() });
        });
        submitted = signal(false);
        stateList = signal([]);
        minDate = today();
        dispatchList = ['Courier', 'Private Vehicle'];
        avilabilityList = ['Yes', 'No'];
        ngOnInit() {
            void this.loader.during(Promise.all([this.leadInfo.load(), this.getStateList()]));
        }
        factsOf(lead) {
            const { checkDate } = this.settings();
            return [
                ['CRM ID : ', lead.CRM_LEAD_NUMBER],
                ['Client Name : ', lead.CUSTOMER_NAME],
                ['Dealer Name : ', this.user.dealerName(lead.AGENT_CODE)],
                ['So Number : ', lead.SO_NUMBER],
                ...(checkDate ? [['Cheque/UTR Date : ', dayText(checkDate())]] : []),
                ['Expected Ready Date : ', dayText(lead.EXPECTED_READY_DATE)],
                ['Actual Ready Date : ', dayText(lead.ACTUAL_READY_DATE)],
            ];
        }
        confirmAlert(lead) {
            const { confirm, success } = this.settings();
            void this.submit({
                form: this.addressForm,
                confirm,
                send: () => this.onSubmit(lead),
                success,
                done: this.back,
            });
        }
        onSubmit(lead) {
            const { floorNo, addLine1, addLine2, landMark, city, state, remark } = this.addressForm;
            this.submitted.set(true);
            trimControls(floorNo, addLine1, addLine2, landMark, city, state, remark);
            const [firstFault] = this.addressForm().errorSummary();
            if (!firstFault)
                return this.settings().send(lead, instructionOf(this.entries()));
            // On a phone its message can be out of sight.
            firstFault.fieldTree().focusBoundControl();
            return Promise.reject(new AlreadyTold());
        }
        async getStateList() {
            const read = async () => (await this.masterData.masterList('INDIAN_STATES')).sort((one, other) => one.VALUE.localeCompare(other.VALUE));
            this.stateList.set(await optionsFrom(read));
        }
    };
    return InstructionFormComponent = _classThis;
})();
export { InstructionFormComponent };
