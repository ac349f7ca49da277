import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent } from '@components/leads/detail-frame/lead-marks';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ClosureDate } from '@components/installation/closure-date';
import { ClosureDateComponent } from '@components/installation/closure-date.component';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { leadParamsOf } from '@services/records/leads/lead';
import { Notifications } from '@services/records/home/notifications';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { jobCardObstacle, mayClose } from './closing-rules';
import { ClosingWork } from './closing-work';
/** A finished site: the supervisor gathers its forms, visits and pictures, and closes it. */
let SiteClosureDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-closure-detail',
            imports: [ClosureDateComponent, DetailFrameComponent, FastTrackComponent, StepRowComponent],
            templateUrl: './site-closure-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteClosureDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteClosureDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        navigation = inject(Navigation);
        notifications = inject(Notifications);
        dialogs = inject(Dialogs);
        events = inject(AppEvents);
        designer = new DesignerDesignation();
        submit = submitter();
        back = screenCloser();
        work = new ClosingWork(this.leadId);
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['SITE_CLOSURE'],
            mayEdit: MAY_EDIT.allButDesigners,
            customerFields: 'names',
            loaded: (lead) => {
                this.work.getSiteHistory(lead);
                void this.designer.fetchSendToDesignation(lead.LAST_UPDATED_BY_DESIGNER);
            },
        });
        closureDate = new ClosureDate(this.detail);
        progress = computed(() => ({
            ...this.work.done(),
            expectedClosureDate: this.closureDate.day(),
            isProjectTypeSmall: isProjectTypeSmall(this.detail.lead()),
        }));
        disableBtn = computed(() => !mayClose(this.progress()));
        moveToJobCompletion(lead) {
            if (this.progress().jcfFormCompleted)
                this.showAlert('Job completion form has already been submitted.');
            else
                this.open('JobCompletionPage', lead);
        }
        moveToInstallationJob(lead) {
            const obstacle = jobCardObstacle(this.progress());
            if (obstacle)
                this.showAlert(obstacle);
            else
                this.open('InstallationJobCardPage', lead);
        }
        moveToQcForm(lead) {
            if (this.progress().qcFormCompleted)
                this.showAlert('QC form has already been submitted.');
            else
                this.open('QualityCheckPage', lead);
        }
        moveToFiles(screen, lead) {
            const comingFrom = this.detail.hasMovedOn() ? 'HISTORY1' : 'site-closure-page';
            void this.navigation.push(screen, { ...leadParamsOf(lead), comingFrom });
        }
        open(screen, lead) {
            void this.navigation.push(screen, leadParamsOf(lead));
        }
        save() {
            void this.submit(this.closureDate.saving());
        }
        confirmSubmit(lead) {
            const step = { CURRENT_STAGE: 'CLOSED', LAST_UPDATE_ACTIVITY: 'SITE_CLOSED', INSTALLATION_PHASE: '' };
            void this.submit({
                checks: [this.closureDate.notPast()],
                confirm: 'Do you want to close this site?',
                send: () => this.closureDate.updateLead(step).then(() => this.sendNotification(lead)),
                success: 'The lead has been closed successfully.',
                done: () => {
                    this.events.refreshMenuCounter();
                    return this.back();
                },
            });
        }
        /** Nothing waits for these: the site is closed whatever becomes of them. */
        sendNotification(lead) {
            const notices = [this.designer.sendToDesignation(), 'DNO'].map((recipient) => ({
                NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
                NOTIFICATION_SENT_TO_DESIGNATION: recipient,
                LAST_ACTION_PERFORMED: 'Site moved from Closure to Closed',
            }));
            void this.notifications.announce({ ...lead, CURRENT_STAGE: 'CLOSED' }, ...notices);
        }
        showAlert(message) {
            void this.dialogs.failureAlert(message);
        }
    };
    return SiteClosureDetailPage = _classThis;
})();
export { SiteClosureDetailPage };
