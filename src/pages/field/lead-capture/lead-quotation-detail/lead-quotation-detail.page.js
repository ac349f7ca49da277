import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, effect, inject, input, signal, viewChild } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { amountRules } from '@components/design/quotation/amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { isReadyToBook, isReadyToClose, QUOTATION } from './quotation';
import { QuotationSteps } from './quotation-steps';
import { RequiredDocuments } from './required-documents';
/** A new lead that is quoted at once: a brand designer books it for D&O approval, an RM user closes it. */
let LeadQuotationDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-lead-quotation-detail',
            imports: [
                ChoiceComponent,
                DateFieldComponent,
                DetailFrameComponent,
                FieldComponent,
                FormField,
                QuotationAmountsComponent,
                SelectComponent,
                StepRowComponent,
            ],
            templateUrl: './lead-quotation-detail.page.html',
            styles: '@media (width >= 768px) { .unit-type { line-height: var(--touch); } }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadQuotationDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadQuotationDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input();
        /** Says where to look for the design. Only the list knows it beforehand; otherwise the lead is waited for. */
        sourceOfLead = input();
        user = inject(UserService);
        masterData = inject(MasterData);
        navigation = inject(Navigation);
        dialogs = inject(Dialogs);
        frame = viewChild.required(DetailFrameComponent);
        workingDealer = computed(() => this.dealerCode() || this.user.DEALER_CODE());
        /** What kept the lead away has probably kept its design away too, so "Try again" must fetch both. */
        hasLoadFailed = false;
        documents = new RequiredDocuments();
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.workingDealer,
            stages: ['LEAD_CREATION'],
            mayEdit: MAY_EDIT.designationContainsOwnerGroup,
            customerFields: 'all',
            loaded: (lead) => {
                if (!this.sourceOfLead() || this.hasLoadFailed)
                    void this.documents.checkActiveProjectStatus(this.leadId(), lead.SOURCE_OF_LEAD);
            },
        });
        quotation = this.detail.draft(QUOTATION);
        steps = new QuotationSteps(this.detail, this.quotation, this.workingDealer);
        siteUpdateForm = form(this.quotation.entries, (path) => {
            disabled(path, { when: () => this.detail.disableField() });
            disabled(path.readyDate, { when: () => !this.ownerShipFlag() });
            disabled(path.amounts, { when: () => !this.ownerShipFlag() });
            amountRules(path.amounts);
        });
        isRm = this.user.DESIGNATION() === 'RM';
        ownerShipFlag = computed(() => this.user.ISADMIN() || this.detail.lead()?.OWNER === this.workingDealer());
        isProjectTypeSmall = computed(() => isProjectTypeSmall(this.detail.lead()));
        disableCloseBtnForRM = computed(() => !isReadyToClose(this.quotation.entries(), this.documents.isDocumentUploaded()));
        minDate = today();
        projectTypeList = signal([]);
        typeOfOrderList = ['Standard', 'Non-Standard'];
        constructor() {
            effect(() => (this.hasLoadFailed ||= this.detail.loadFailed()));
            onScreenEnter(() => {
                void this.masterData.fillInTurn({ PROJECT_TYPE: this.projectTypeList });
                if (this.sourceOfLead())
                    void this.documents.checkActiveProjectStatus(this.leadId(), this.sourceOfLead());
            });
        }
        /** True while "Book Now" must stay disabled. */
        enableBtn(lead) {
            return !isReadyToBook(this.quotation.entries(), lead, {
                ownerShipFlag: this.ownerShipFlag(),
                isDocumentUploaded: this.documents.isDocumentUploaded(),
            });
        }
        bookNow(lead) {
            const sourceOfLead = this.sourceOfLead() || lead.SOURCE_OF_LEAD;
            this.steps.bookNow(lead, { name: this.documents.finalizedProjInfo()?.name, sourceOfLead });
        }
        async moveToSiteAddress({ SITE_ID, AGENT_CODE, OWNER_GROUP }) {
            const params = { leadId: SITE_ID, dealerCode: AGENT_CODE, leadOwnerDesignation: OWNER_GROUP };
            if (await this.frame().mayDiscard())
                await this.navigation.push('SiteAddressPage', params);
        }
        async moveToDocument({ SITE_ID, AGENT_CODE }) {
            if (!this.ownerShipFlag()) {
                await this.dialogs.failureAlert('You cannot make any changes.');
            }
            else if (await this.frame().mayDiscard()) {
                await this.navigation.push('LeadDesignsPage', { param: SITE_ID, param1: 'DESIGN', param2: AGENT_CODE });
            }
        }
    };
    return LeadQuotationDetailPage = _classThis;
})();
export { LeadQuotationDetailPage };
