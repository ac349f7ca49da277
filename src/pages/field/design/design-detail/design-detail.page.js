import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, viewChild } from '@angular/core';
import { disabled, form, FormField, validate } from '@angular/forms/signals';
import { FinishTypeComponent } from '@components/design/finish-type.component';
import { FinishTypes } from '@components/design/finish-types';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { ChargeQuestionComponent } from '@components/payments/charge-question.component';
import { amountRules } from '@components/design/quotation/amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { screenShowing } from '@services/navigation/screen-hooks';
import { leadParamsOf } from '@services/records/leads/lead';
import { paymentParamsOf } from '@services/records/payments/payment';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { dcRefusal, PENDING_WITH_DC } from './dc-state';
import { DESIGN, INVALID_SIZE, isReadyToBook, isValidSize } from './design';
import { DesignGates } from './design-gates';
import { DesignSteps } from './design-steps';
/** A lead while its kitchen is designed, quoted and validated, until it is booked. */
let DesignDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-design-detail',
            imports: [
                ChargeQuestionComponent,
                DateFieldComponent,
                DetailFrameComponent,
                FieldComponent,
                FinishTypeComponent,
                FormField,
                QuotationAmountsComponent,
                StepRowComponent,
            ],
            templateUrl: './design-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DesignDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DesignDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        user = inject(UserService);
        navigation = inject(Navigation);
        dialogs = inject(Dialogs);
        isShowing = screenShowing();
        frame = viewChild.required(DetailFrameComponent);
        gates = new DesignGates();
        finishTypes = new FinishTypes();
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['DESIGN'],
            mayEdit: MAY_EDIT.designationIsOwnerGroup,
            decidesAnew: true,
            customerFields: 'namesAndAlternateEmail',
            loaded: (lead) => this.loaded(lead),
        });
        ownerShipFlag = computed(() => this.user.ISADMIN() || this.detail.lead()?.OWNER === this.dealerCode());
        /** The design centre holds the lead. Until the history has answered, the lead's own word for that counts. */
        isDcLocked = computed(() => {
            const state = this.gates.validationMessage();
            const isSubmitted = state === undefined ? this.detail.lead()?.OWNER_GROUP === 'DC' : state === 'SUBMITTED TO DC';
            return isSubmitted || !this.ownerShipFlag();
        });
        design = this.detail.draft(DESIGN);
        steps = new DesignSteps(this.detail, this.design, this.gates);
        designUpdateForm = form(this.design.entries, (path) => {
            disabled(path, { when: () => this.detail.disableField() || this.isDcLocked() });
            amountRules(path.amounts);
            validate(path.kitchenSize, ({ value }) => isValidSize(value(), this.detail.lead()) ? undefined : { kind: 'size', message: INVALID_SIZE });
        });
        isProjectTypeSmall = computed(() => isProjectTypeSmall(this.detail.lead()));
        documentsNote = computed(() => {
            const design = this.gates.design.value();
            if (!design?.project)
                return design && 'No project finalized yet!';
            return design.isVerified
                ? `${design.project.name} is finalized.`
                : `${design.project.name} is not verified. Please finalize it again.`;
        });
        minDate = today();
        /** Whether the charge may be answered. If not, it has said why. */
        mayAnswer = async (refusal) => {
            const message = this.isDcLocked() ? PENDING_WITH_DC : refusal;
            if (message)
                await this.dialogs.failureAlert(message);
            return !message;
        };
        /** True while "Book Kitchen" must stay disabled. */
        enableBtn(lead) {
            return !isReadyToBook(this.design.entries(), lead, {
                ownerShipFlag: this.ownerShipFlag(),
                isFinaizedProjectVerified: this.gates.isFinaizedProjectVerified(),
                isValidationCompleted: this.gates.isValidationCompleted(),
            });
        }
        async moveToSiteAddress(lead) {
            await this.navigation.push('SiteAddressPage', {
                ...leadParamsOf(lead),
                userId: lead.CREATED_BY,
                leadOwnerDesignation: lead.OWNER_GROUP,
            });
        }
        async moveToDocument({ SITE_ID, AGENT_CODE }) {
            if (await this.mayGoOn())
                await this.navigation.push('LeadDesignsPage', { param: SITE_ID, param1: 'DESIGN', param2: AGENT_CODE });
        }
        async moveToDcForm(dcForm, lead) {
            if (await this.mayGoOn(dcRefusal(this.gates.validationMessage(), dcForm)))
                await this.navigation.push(dcForm, leadParamsOf(lead));
        }
        async moveToRmPlanning(lead) {
            if (await this.mayGoOn())
                await this.navigation.push('RmPlanningPage', leadParamsOf(lead));
        }
        async moveToAmountPage(lead) {
            const collected = `Advance amount RS.${lead.ADVANCE_AMOUNT_RECEIVED ?? ''} has been collected.`;
            if (await this.mayGoOn(lead.ADVANCE_AMOUNT_COLLECTED_YN === 'YES' ? collected : undefined))
                await this.navigation.push('AdvanceAmountPage', paymentParamsOf(lead));
        }
        async mayGoOn(refusal) {
            return (await this.mayAnswer(refusal)) && this.frame().mayDiscard();
        }
        loaded(lead) {
            this.gates.load(lead);
            void this.finishTypes.getFinishTypeList(lead.PROJECT_TYPE);
        }
    };
    return DesignDetailPage = _classThis;
})();
export { DesignDetailPage };
