import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { ClosureDateRowComponent } from '@components/admin/closure/closure-date-row.component';
import { closureMover } from '@components/admin/closure/closure-mover';
import { NOT_THE_OWNER, SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { visitFormOpener } from '@components/admin/planner/visit-form-opener';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { CheckAlerts } from '@services/admin/check-alerts';
import { SHARE_RECIPIENTS } from '@services/admin/sites/share-options';
import { SiteSms } from '@services/admin/notifications/site-sms';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { closingGates, jobCardGates } from './closing-gates';
import { ClosingWork } from './closing-work';
let SiteclosureformPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-siteclosureform',
            imports: [ClosureDateRowComponent, IconButtonComponent, SiteDetailFrameComponent, StepRowComponent],
            templateUrl: './closure-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteclosureformPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteclosureformPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        sms = inject(SiteSms);
        dialogs = inject(Dialogs);
        alerts = inject(CheckAlerts);
        navigation = inject(Navigation);
        move = closureMover();
        detail = new SiteDetail({
            name: 'SiteclosureformPage',
            site: this.param1,
            stages: ['SITE_CLOSURE'],
            historyLoader: 'Fetching site history...',
            ownership: {
                test: 'contains',
                alert: NOT_THE_OWNER,
            },
            notes: 'everybody',
        });
        work = new ClosingWork(this.detail);
        /** No gate waits for them: the SMS looks them up again if this has failed. */
        people = this.detail.readNext((site) => this.sms.getZivavUserDetails(site));
        navigateToAssignSiteVisit = visitFormOpener('SiteclosureformPage');
        /** No service stands behind it. */
        openShareOptions() {
            void this.dialogs.open({
                title: 'Share With',
                message: 'Sharing via SMS',
                choices: { type: 'radio', options: SHARE_RECIPIENTS },
                buttons: [{ text: 'ok' }],
            });
        }
        navigatetojobcompletionform() {
            if (this.work.progress().JOB_COMPLETION_FORM_SUBMITTED)
                void this.dialogs.notice('Hi, Job completion form has already been submitted.');
            else
                void this.navigation.push('JobcompletionformPage', this.detail.params());
        }
        navigateToQcChecklistPage() {
            const { param1, param2: param3 } = this.detail.params();
            void this.navigation.push('QualityCheckFormPage', { param1, param3 });
        }
        openFiles(screen) {
            void this.navigation.push(screen, { param1: this.detail.site() });
        }
        navigateToInstallationJobCard() {
            if (this.alerts.passes(jobCardGates(this.work.progress())))
                void this.navigation.push('InstallationJobCardFormPage', this.detail.params());
        }
        siteClosed() {
            const site = this.detail.site();
            void this.move(site, {
                stage: 'CLOSED',
                gates: closingGates(this.work.progress()),
                question: 'Are you sure to want to Close this Site ?',
                sentence: 'Site moved from Closure to Closed',
                sendSms: () => this.sms.sendSms(site, { ACTION: 'SITE_CLOSURE' }, this.people.value()),
            });
        }
    };
    return SiteclosureformPage = _classThis;
})();
export { SiteclosureformPage };
