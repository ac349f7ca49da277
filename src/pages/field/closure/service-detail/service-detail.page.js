import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { PictureListComponent } from '@components/documents/pictures/picture-list.component';
import { FactComponent } from '@components/ui/cards/fact.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { AppEvents } from '@services/events/app-events';
import { submitter } from '@services/feedback/submitter';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { leadParamsOf } from '@services/records/leads/lead';
import { LeadPictures } from '@components/documents/pictures/lead-pictures';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { followWrites } from '@services/writes/follow';
import { SERVICE_FILES, serviceUpdate, takesService } from './service-answer';
const forService = (lead) => ({ ...leadParamsOf(lead), from: 'service' });
/** The first service of a closed site: whether the client takes it, and the proof of either answer. */
let ServiceDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-service-detail',
            imports: [
                ChoiceComponent,
                DetailFrameComponent,
                FactComponent,
                FastTrackComponent,
                FieldComponent,
                FormField,
                PictureListComponent,
                StepRowComponent,
                UnitTypeComponent,
            ],
            templateUrl: './service-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ServiceDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ServiceDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        visitPlans = inject(VisitPlans);
        navigation = inject(Navigation);
        events = inject(AppEvents);
        user = inject(UserService);
        submit = submitter();
        back = screenCloser();
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['IN_SERVICE', 'CLOSED'],
            mayEdit: MAY_EDIT.allButDesigners,
            customerFields: 'names',
            loaded: () => this.getImages(),
        });
        files = new LeadPictures({
            lead: this.detail.lead,
            dealerCode: this.dealerCode,
            readsAsUser: true,
            kinds: SERVICE_FILES,
        });
        /** The site's first one, in whichever stage that was. */
        carpenterVisit = new Lookup();
        carpenterAssigned = computed(() => this.carpenterVisit.value()?.CARPENTER_ASSIGNED ?? '');
        answer = signal({
            selectedOption: 'Yes',
            serviceRemarksEntered: '',
            reasonEntered: '',
        });
        // Those who only look can still switch the answer, to see its files.
        form = form(this.answer, ({ serviceRemarksEntered, reasonEntered }) => {
            for (const text of [serviceRemarksEntered, reasonEntered])
                disabled(text, { when: () => this.detail.disableField() });
        });
        options = ['Yes', 'No'];
        takesService = computed(() => takesService(this.answer()));
        fileKind = computed(() => (this.takesService() ? 'feedback' : 'approval'));
        disableBtn = computed(() => {
            const hasFile = this.files.state(this.fileKind()) === 'sound' && this.files.entries(this.fileKind()).length > 0;
            return !hasFile || !(this.takesService() ? this.carpenterAssigned() : this.answer().reasonEntered.trim());
        });
        constructor() {
            const loadCarpenter = () => this.carpenterVisit.load(() => this.visitPlans.getCarpenterVisitInfo(this.leadId()));
            onScreenEnter(loadCarpenter);
            followWrites(this.leadId, loadCarpenter);
        }
        OnChangeOfSelectedOption(option) {
            this.form.selectedOption().value.set(option);
            this.getImages();
        }
        moveToAssignCarpenter(lead) {
            const carpenderAssignedId = this.carpenterVisit.value()?.CARPENTER_ID ?? '';
            void this.navigation.push('AssignCarpenterPage', { ...forService(lead), carpenderAssignedId });
        }
        open(screen, lead) {
            void this.navigation.push(screen, forService(lead));
        }
        confirmSubmit() {
            void this.submit({
                confirm: 'Do you want to close this service?',
                send: () => this.detail.step((lead) => serviceUpdate(lead, this.user.USERNAME(), this.answer())),
                success: 'The service has been closed successfully.',
                done: () => {
                    this.events.refreshMenuCounter();
                    return this.back();
                },
            });
        }
        getImages() {
            void this.files.getImages([this.fileKind()]);
        }
    };
    return ServiceDetailPage = _classThis;
})();
export { ServiceDetailPage };
