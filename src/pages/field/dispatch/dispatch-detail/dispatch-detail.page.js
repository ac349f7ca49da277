import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { DispatchMemoComponent } from '@components/dispatch/dispatch-memo.component';
import { OrderBlockComponent } from '@components/dispatch/order-block.component';
import { FactComponent } from '@components/ui/cards/fact.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { ClosureDate } from '@components/installation/closure-date';
import { DayPipe } from '@components/ui/values/value-pipes';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { Navigation } from '@services/navigation/navigation';
import { screenMover } from '@services/navigation/screen-hooks';
import { leadParamsOf } from '@services/records/leads/lead';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { convertDateStamp, today } from '@services/values/dates';
import { DispatchLookups } from './dispatch-lookups';
import { PackingListComponent } from './packing-list.component';
/** A kitchen on its way to the site, where the supervisor takes delivery and starts the installation. */
let DispatchDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dispatch-detail',
            imports: [
                DateFieldComponent,
                DayPipe,
                DetailFrameComponent,
                DispatchMemoComponent,
                FactComponent,
                FastTrackComponent,
                FieldComponent,
                FormField,
                OrderBlockComponent,
                PackingListComponent,
                StepRowComponent,
                UnitTypeComponent,
            ],
            templateUrl: './dispatch-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        navigation = inject(Navigation);
        dialogs = inject(Dialogs);
        user = inject(UserService);
        submit = submitter();
        moveOnTo = screenMover();
        onlyLooks = this.user.ISDNO() || this.user.isOneOf(DESIGNERS);
        /** The older channel needs neither closure date nor carpenter nor delivery. */
        skipsGates = this.user.isOneOf(['OLD_ZAZA_SUPERVISOR']);
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['DISPATCH'],
            mayEdit: MAY_EDIT.allButDesigners,
            customerFields: 'names',
            loaded: (lead) => this.lookups.getPackingImg(lead),
        });
        lookups = new DispatchLookups(this.leadId, this.detail.hasMovedOn);
        carpenterAssigned = computed(() => this.lookups.carpenterVisit.value()?.CARPENTER_ASSIGNED);
        isDelivered = computed(() => !!this.lookups.delivery.value());
        deliveryCreatedDate = computed(() => convertDateStamp(this.lookups.delivery.value()?.CREATED_AT));
        minDate = today();
        closureDate = new ClosureDate(this.detail);
        /** True while "Initiate Installation" must stay disabled. A date counts once it is picked, saved or not. */
        enableBtn() {
            return !this.skipsGates && !(this.closureDate.day() && this.carpenterAssigned() && this.isDelivered());
        }
        save() {
            const step = { LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE', INSTALLATION_PHASE: '' };
            void this.submit({
                ...this.closureDate.saving(),
                send: () => this.closureDate.updateLead(step),
            });
        }
        checkDates() {
            const step = {
                CURRENT_STAGE: 'INSTALLATION',
                INSTALLATION_PHASE: 'INSTALLATION_PHASE_1',
                LAST_UPDATE_ACTIVITY: 'INITIATE_INSTALLATION',
            };
            void this.submit({
                checks: this.skipsGates ? [] : [this.closureDate.notPast()],
                confirm: 'Do you want to move this site to installation phase 1 stage?',
                send: () => this.closureDate.updateLead(step),
                success: 'The lead has been moved to installation phase 1 stage.',
                done: () => this.moveOnTo('InstallationPhaseOneListPage'),
            });
        }
        moveToDispatchInstructions(lead) {
            const DI_data = this.lookups.payment.value();
            return this.navigation.push('DispatchInstructionViewPage', { ...leadParamsOf(lead), DI_data });
        }
        moveToAssignCarpenter(lead) {
            const carpenderAssignedId = this.lookups.carpenterVisit.value()?.CARPENTER_ID ?? '';
            return this.navigation.push('AssignCarpenterPage', { ...leadParamsOf(lead), carpenderAssignedId });
        }
        moveToTakeDelivery(lead) {
            return this.isDelivered()
                ? this.dialogs.failureAlert('Take Delivery Form Has Already Been Submitted.')
                : this.open('TakeDeliveryFormPage', lead);
        }
        moveToNewMisc(lead) {
            if (this.skipsGates || this.isDelivered())
                return this.open('CreateMiscOrderPage', lead);
            return this.dialogs.failureAlert('Material is not yet received.Misc ordering will be done once take delivery form is been completed.');
        }
        open(screen, lead) {
            return this.navigation.push(screen, leadParamsOf(lead));
        }
    };
    return DispatchDetailPage = _classThis;
})();
export { DispatchDetailPage };
