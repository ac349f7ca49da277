import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { disabled, form, FormField, maxLength } from '@angular/forms/signals';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { PictureListComponent } from '@components/documents/pictures/picture-list.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { ChargeQuestionComponent } from '@components/payments/charge-question.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { LeadPictures } from '@components/documents/pictures/lead-pictures';
import { paymentParamsOf } from '@services/records/payments/payment';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { MasterData } from '@services/requests/master-data';
import { previousTwoDay, today } from '@services/values/dates';
import { isLayoutReceivedConfirmed, isReadyForDesign, SITE_VISIT } from './site-visit';
import { FILE_SECTIONS, SITE_VISIT_FILES } from './site-visit-files';
import { SiteVisitSteps } from './site-visit-steps';
/** The record of the visit to a customer's site, until the lead moves on to design. */
let SiteVisitDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-visit-detail',
            imports: [
                ChargeQuestionComponent,
                ChoiceComponent,
                DateFieldComponent,
                DetailFrameComponent,
                FieldComponent,
                FormField,
                PictureListComponent,
                SelectComponent,
                StepRowComponent,
            ],
            templateUrl: './site-visit-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteVisitDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteVisitDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        masterData = inject(MasterData);
        navigation = inject(Navigation);
        dialogs = inject(Dialogs);
        frame = viewChild.required(DetailFrameComponent);
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['SITE_VISIT'],
            mayEdit: MAY_EDIT.designationEndsInOwnerGroup,
            customerFields: 'all',
            loaded: () => this.files.getImages(),
        });
        files = new LeadPictures({
            lead: this.detail.lead,
            dealerCode: this.dealerCode,
            ...SITE_VISIT_FILES,
        });
        isProjectTypeSmall = computed(() => isProjectTypeSmall(this.detail.lead()));
        visit = this.detail.draft(SITE_VISIT);
        steps = new SiteVisitSteps(this.detail, this.visit, this.dealerCode);
        form = form(this.visit.entries, (path) => {
            disabled(path, { when: () => this.detail.disableField() });
            maxLength(path.customerAgeTodo, 3);
        });
        isLayoutReceivedConfirmed = computed(() => isLayoutReceivedConfirmed(this.detail.lead()));
        fileSections = FILE_SECTIONS;
        minDate = today();
        previousTwoDay = previousTwoDay();
        projectTypeList = signal([]);
        constructionTypeList = signal([]);
        sitesTypeList = signal([]);
        occupationList = signal([]);
        layoutReceivedOptions = [
            { label: 'Yes', value: 'true' },
            { label: 'No', value: 'false' },
        ];
        constructor() {
            onScreenEnter(() => this.getDropDownList());
        }
        /** True while "Initiate Design" must stay disabled. */
        enableBtn(lead) {
            const hasFilesOfEachKind = FILE_SECTIONS.every(({ kind }) => this.files.entries(kind).length);
            return !isReadyForDesign(this.visit.entries(), lead, hasFilesOfEachKind);
        }
        async moveToChargePage(lead) {
            if (lead.MONEY_COLLECTED_YN && lead.MONEY_COLLECTED_YN !== 'NO') {
                const message = `Site visit charges have already been entered.RS. ${lead.MONEY_RECEIVED ?? ''} collected.`;
                await this.dialogs.notice(undefined, message);
            }
            else if (await this.frame().mayDiscard()) {
                await this.navigation.push('SiteVisitChargesPage', paymentParamsOf(lead));
            }
        }
        async moveToSiteAddress(lead) {
            if (!(await this.frame().mayDiscard()))
                return;
            await this.navigation.push('SiteAddressPage', {
                leadId: lead.SITE_ID,
                dealerCode: lead.AGENT_CODE,
                leadOwnerDesignation: lead.OWNER_GROUP,
            });
        }
        getDropDownList() {
            return this.masterData.fillInTurn({
                PROJECT_TYPE: this.projectTypeList,
                TYPE_OF_CONSTRUCTION: this.constructionTypeList,
                TYPE_OF_SITE: this.sitesTypeList,
                OCCUPATION: this.occupationList,
            });
        }
    };
    return SiteVisitDetailPage = _classThis;
})();
export { SiteVisitDetailPage };
