import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { EtoOrderTypeComponent } from '@components/book-kitchen/eto-order-type.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { BookedAmounts } from '@components/design/quotation/booked-amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { StepUnderWay } from '@services/feedback/step-under-way';
import { firstFailure, submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { BRAND } from '@services/records/design/design-project';
import { wholeTeam } from '@services/records/leads/workflow-record';
import { MasterData } from '@services/requests/master-data';
import { DESIGNERS, isOneOf } from '@services/session/designations';
import { day, leadForm } from '@services/records/leads/lead-form';
import { UserService } from '@services/session/user.service';
import { backEndDate, today } from '@services/values/dates';
import { AidDetailsComponent } from './aid-details.component';
import { ApprovalHandOvers } from './approval-hand-overs';
import { isSet, isSmallOrder, isWithDesigner, mayGoToTechCheck, needsPlanning } from './approval-rules';
import { BrandOrderComponent } from './brand-order.component';
import { PlanningUpload } from './planning-upload';
const APPROVAL = leadForm({
    kitchenReadyDate: day('KITCHEN_READY_DATE', 'KITCHEN_READY_DATE_FORMATED'),
    selectedCollectionType: 'COLLECTION_TYPE',
});
/** A booked kitchen before its approver, who passes it to the tech check or back to its designer. */
let DnoApprovalDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dno-approval-detail',
            imports: [
                AidDetailsComponent,
                BrandOrderComponent,
                DateFieldComponent,
                DayPipe,
                DetailFrameComponent,
                EtoOrderTypeComponent,
                FastTrackComponent,
                FieldComponent,
                FormField,
                IconComponent,
                QuotationAmountsComponent,
                SelectComponent,
                UnitTypeComponent,
            ],
            providers: [StepUnderWay],
            templateUrl: './dno-approval-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DnoApprovalDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DnoApprovalDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        masterData = inject(MasterData);
        toasts = inject(Toasts);
        submit = submitter();
        user = inject(UserService);
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['D&O_APPROVAL'],
            mayEdit: MAY_EDIT.everybody,
            openToDno: true,
            customerFields: 'namesAndAlternateEmail',
            loaded: (lead) => this.handOvers.designer.fetchSendToDesignation(lead.LAST_UPDATED_BY_DESIGNER),
        });
        amounts = new BookedAmounts(this.detail, this.submit);
        planning = new PlanningUpload(this.detail);
        handOvers = new ApprovalHandOvers(this.detail, this.submit);
        approval = this.detail.draft(APPROVAL);
        form = form(this.approval.entries, (path) => disabled(path, { when: () => this.detail.disableField() }));
        collectionTypeList = signal([]);
        isDesigner = computed(() => isOneOf(this.user.DESIGNATION(), DESIGNERS));
        minDate = today();
        brand = BRAND;
        isSet = isSet;
        isSmallOrder = isSmallOrder;
        isWithDesigner = isWithDesigner;
        needsPlanning = needsPlanning;
        constructor() {
            onScreenEnter(async () => this.collectionTypeList.set(await this.masterData.options('COLLECTION_TYPE')));
        }
        mayCorrect(lead) {
            return !this.detail.hasMovedOn() && (this.user.ISADMIN() || (this.isDesigner() && isWithDesigner(lead)));
        }
        ownerShipFlag(lead) {
            return this.user.ISADMIN() || MAY_EDIT.designationContainsOwnerGroup(lead, this.user);
        }
        mayPassOn(lead) {
            return mayGoToTechCheck(lead, this.approval.entries().selectedCollectionType, this.planning.sentToPlanningTeam());
        }
        designerSave() {
            void this.amounts.designerSave((lead) => this.dates(lead));
        }
        confirmLogOrder(seen) {
            const problem = firstFailure(this.amounts.checks());
            if (problem)
                return this.toasts.showToast(problem);
            void this.handOvers.confirmLogOrder(seen, (lead) => this.amounts.update(lead, {
                ...this.dates(lead),
                ...wholeTeam('TC'),
                CURRENT_STAGE: 'HO_TECH_CHECK',
                LAST_UPDATE_ACTIVITY: 'INITIATE_HO_TECH_CHECK',
                DNO_EMP_CODE: this.user.USERNAME(),
                COLLECTION_TYPE: this.approval.onto(lead).selectedCollectionType,
                ADVANCE_AMOUNT_RECEIVED: lead.ADVANCE_AMOUNT_RECEIVED,
                CREATION_DATE: lead.CREATION_DATE,
                TYPE_OF_SITE: lead.TYPE_OF_SITE,
                CREATED_BY: undefined,
            }));
        }
        dates(lead) {
            return {
                FOLLOWUP_DATE: backEndDate(lead.FOLLOWUP_DATE_FORMATED),
                KITCHEN_READY_DATE: this.approval.onto(lead).kitchenReadyDate,
            };
        }
    };
    return DnoApprovalDetailPage = _classThis;
})();
export { DnoApprovalDetailPage };
