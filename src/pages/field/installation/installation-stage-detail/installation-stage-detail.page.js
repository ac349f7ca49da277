import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent } from '@components/leads/detail-frame/lead-marks';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ClosureDate } from '@components/installation/closure-date';
import { ClosureDateComponent } from '@components/installation/closure-date.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { LastVisit } from '@components/planner/last-visit';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenMover } from '@services/navigation/screen-hooks';
import { INSTALLATION_STAGES, isPhaseOneDone } from '@services/records/installation/site-work';
import { SiteWorks } from '@services/records/installation/site-works';
import { leadParamsOf } from '@services/records/leads/lead';
import { isOpen } from '@services/records/misc-orders/misc-order';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { Lookup } from '@services/requests/lookup';
import { followWrites } from '@services/writes/follow';
/** A site under installation, which the supervisor takes through both phases to its closure. */
let InstallationStageDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-installation-stage-detail',
            imports: [
                ClosureDateComponent,
                DetailFrameComponent,
                FastTrackComponent,
                LoadFailedComponent,
                StepRowComponent,
            ],
            templateUrl: './installation-stage-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var InstallationStageDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            InstallationStageDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        siteWorks = inject(SiteWorks);
        miscOrders = inject(MiscOrders);
        navigation = inject(Navigation);
        dialogs = inject(Dialogs);
        submit = submitter();
        moveOnTo = screenMover();
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: INSTALLATION_STAGES,
            mayEdit: MAY_EDIT.allButDesigners,
            customerFields: 'names',
            loaded: (lead) => this.loadGates(lead),
        });
        work = new Lookup();
        miscOrderRaisedForSite = new Lookup();
        lastVisit = new LastVisit({ reason: true });
        closureDate = new ClosureDate(this.detail);
        phase = computed(() => this.detail.lead()?.INSTALLATION_PHASE || 'INSTALLATION_PHASE_1');
        isPhaseTwo = computed(() => this.phase() === 'INSTALLATION_PHASE_2');
        /** Whether the work of this phase is done; unknown until it has been read. */
        isWorkDone = computed(() => {
            const work = this.work.value();
            return (work &&
                (this.isPhaseTwo()
                    ? !work.workDetailsPendingFlag
                    : isPhaseOneDone(work, this.detail.lead()?.PROJECT_TYPE ?? '')));
        });
        mayMoveOn = computed(() => !!this.closureDate.day() &&
            !!this.isWorkDone() &&
            (!this.isPhaseTwo() || this.miscOrderRaisedForSite.value() === false));
        constructor() {
            onScreenEnter(() => {
                this.work.forget();
                this.miscOrderRaisedForSite.forget();
                return this.lastVisit.getSiteVisitInfo(this.leadId());
            });
            followWrites(this.leadId, () => this.lastVisit.plans.retry());
        }
        save() {
            void this.submit(this.closureDate.saving());
        }
        confirmSubmitPhaseOne(lead) {
            const { LAST_UPDATE_ACTIVITY } = lead;
            void this.submit({
                confirm: 'Do you want to move this site to installation phase 2 stage?',
                send: () => this.closureDate.updateLead({
                    LAST_UPDATE_ACTIVITY,
                    INSTALLATION_PHASE: 'INSTALLATION_PHASE_2',
                }),
                success: 'The lead has been moved to installation phase 2 stage.',
                done: () => this.moveOnTo('InstallationPhaseTwoListPage'),
            });
        }
        confirmSubmitPhaseTwo() {
            const step = {
                CURRENT_STAGE: 'SITE_CLOSURE',
                LAST_UPDATE_ACTIVITY: 'INITIATE_SITE_CLOSURE',
                INSTALLATION_PHASE: '',
            };
            void this.submit({
                checks: [this.closureDate.notPast()],
                confirm: 'Do you want to move this site to site closure stage?',
                send: () => this.closureDate.updateLead(step),
                success: 'The lead has been moved to site closure stage.',
                done: () => this.moveOnTo('SiteClosureListPage'),
            });
        }
        moveToNewMisc(lead) {
            if (this.work.value()?.materialCheckFlag)
                this.open('CreateMiscOrderPage', lead);
            else
                void this.dialogs.failureAlert('Please select material check date to create new misc order.');
        }
        open(screen, lead) {
            void this.navigation.push(screen, leadParamsOf(lead));
        }
        loadGates(lead) {
            void this.work.load(() => this.siteWorks.workOf(lead));
            if (this.isPhaseTwo())
                void this.miscOrderRaisedForSite.load(async () => (await this.miscOrders.ofSite(lead.SITE_ID)).some(isOpen));
        }
    };
    return InstallationStageDetailPage = _classThis;
})();
export { InstallationStageDetailPage };
