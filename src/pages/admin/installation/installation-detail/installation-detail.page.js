import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { ClosureDateRowComponent } from '@components/admin/closure/closure-date-row.component';
import { closureMover } from '@components/admin/closure/closure-mover';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { LastVisit } from '@components/admin/planner/last-visit';
import { visitFormOpener } from '@components/admin/planner/visit-form-opener';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { expectedDateExist } from '@services/admin/closure/closure-date';
import { SHARE_WITH } from '@services/admin/sites/share-options';
import { isMandatoryWorkPending } from '@services/admin/installation/site-work';
import { GETTING_SITE_WORK, SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
let InstallationdetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-installationdetail',
            imports: [ClosureDateRowComponent, IconButtonComponent, SiteDetailFrameComponent, StepRowComponent],
            templateUrl: './installation-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var InstallationdetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            InstallationdetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        works = inject(SiteWorkRecords);
        dialogs = inject(Dialogs);
        navigation = inject(Navigation);
        move = closureMover();
        detail = new SiteDetail({
            name: 'InstallationdetailPage',
            site: this.param1,
            stages: ['INSTALLATION'],
            historyLoader: 'Fetching site history...',
            needsSuccess: true,
            ownership: { test: 'contains' },
            notes: 'everybody',
        });
        lastVisit = new LastVisit('yyyy-MMM-dd');
        visits = this.detail.readNext((site) => this.lastVisit.read(site));
        work = this.detail.readNext((site) => this.works.workOf(site, GETTING_SITE_WORK));
        workDetailsPendingFlag = computed(() => isMandatoryWorkPending(this.work.value() ?? []));
        workNote = computed(() => {
            const work = this.work.value();
            return work && `${work.filter((row) => row.isDone).length} of ${work.length} done`;
        });
        navigateToAssignSiteVisit = visitFormOpener('InstallationdetailPage');
        openShareOptions() {
            void this.dialogs.open(SHARE_WITH);
        }
        open(screen) {
            void this.navigation.push(screen, this.detail.params());
        }
        /** The frame keeps the button off until this entry has read the work: without it nothing would be pending. */
        bookSiteClosure() {
            const site = this.detail.site();
            void this.move(site, {
                stage: 'SITE_CLOSURE',
                gates: [
                    [
                        expectedDateExist(this.detail.rowsOf('INSTALLATION'), site),
                        'Hi, Expected closure date should be selected before initiating to Site Closure.',
                    ],
                    [
                        !this.workDetailsPendingFlag(),
                        'Hi, it is mandatory to update all site work except "Appliance installation" and "Miscellaneous installation" before initiating site closure',
                    ],
                ],
                question: 'Are you sure to want to move site to Site Closure stage ?',
                sentence: 'Site moved from Installation to Closure',
            });
        }
    };
    return InstallationdetailPage = _classThis;
})();
export { InstallationdetailPage };
