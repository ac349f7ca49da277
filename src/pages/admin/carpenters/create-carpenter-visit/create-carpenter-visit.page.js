import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { ChoiceFieldComponent } from '@components/admin/carpenters/choice-field.component';
import { DayFieldComponent } from '@components/admin/planner/visit-form/day-field.component';
import { VisitFormPageComponent } from '@components/admin/planner/visit-form/visit-form-page.component';
import { LATE_STAGES, VisitSites } from '@components/admin/planner/visit-form/visit-sites';
import { VisitTimesComponent } from '@components/admin/planner/visit-form/visit-times.component';
import { VISIT_LINES } from '@components/admin/planner/visit-lines';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { CarpenterRoster } from '@services/admin/carpenters/carpenter-roster';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { visitPlanRecord } from '@services/admin/planner/visit-plan-record';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { lateFilingTeller } from '@services/admin/sites/site-changes';
import { Dialogs } from '@services/feedback/dialogs';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { withTick } from '@services/values/ticks';
import { CARPENTER_VISIT_REASONS, carpenterOptions, showVisits, visitChecks, } from './carpenter-visit-rules';
import { VisitAnnouncement } from './visit-announcement';
let CreatecarpentervisitPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-createcarpentervisit',
            imports: [
                DayFieldComponent,
                LoadFailedComponent,
                ChoiceFieldComponent,
                VisitFormPageComponent,
                VisitTimesComponent,
            ],
            templateUrl: './create-carpenter-visit.page.html',
            // On the narrowest phones two dates don't fit side by side.
            styles: '.pair { grid-template-columns: repeat(auto-fit, minmax(154px, 1fr)); }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CreatecarpentervisitPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CreatecarpentervisitPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** Only "DispatchDetailView" makes a difference; that caller also passes its site. */
        fromPage = input.required();
        param1 = input();
        passDateArray = input.required();
        siteVisitPlan = input.required();
        /** 0 lets the user choose. */
        siteId = input.required();
        roster = inject(CarpenterRoster);
        planned = inject(PlannedVisits);
        dialogs = inject(Dialogs);
        errorPanel = inject(ErrorPanel);
        user = inject(AdminUser);
        submit = olderSubmitter();
        openAnew = screenReplacer();
        tellIfLate = lateFilingTeller();
        announcement = new VisitAnnouncement(this.param1);
        isFromDispatch = computed(() => this.fromPage() === 'DispatchDetailView');
        finder = new VisitSites((siteId) => this.announcement.GetPageLoadData(siteId));
        carpenterList = new Lookup();
        carpenterId = signal('');
        selectedHelper = signal([]);
        visitReason = signal('');
        fromDate = linkedSignal(() => this.passDateArray()[0]?.DATE ?? '');
        toDate = signal('');
        fromTime = signal('');
        toTime = signal('');
        visitReasonList = CARPENTER_VISIT_REASONS;
        carpenters = computed(() => carpenterOptions(this.carpenterList.value() ?? []));
        carpenter = computed(() => this.carpenterList.value()?.find(({ CARPENTER_ID }) => String(CARPENTER_ID) === this.carpenterId()));
        siteVisits = computed(() => showVisits(this.siteVisitPlan(), this.fromDate(), this.toDate()));
        siteLines = [
            ['Carpenter Assigned', (site) => textOf(site.CARPENTER_NAME)],
        ];
        visitLines = [
            VISIT_LINES.days,
            VISIT_LINES.time,
            VISIT_LINES.address,
            ['Carpenter Assigned', (visit) => visit.CARPENTER_ASSIGNED],
        ];
        ngOnInit() {
            void this.finder.open(this.isFromDispatch() ? 'DISPATCH' : LATE_STAGES, this.siteId());
            void this.carpenterList.load(() => this.roster.getCarpenters(), (failure) => this.errorPanel.show(failure));
        }
        selectHelper(helper, isTicked) {
            this.selectedHelper.update((all) => withTick(all, helper, isTicked));
        }
        async showPopup() {
            const visit = {
                carpenter: this.carpenter(),
                helpers: this.selectedHelper().map(({ HELPER_NAME }) => HELPER_NAME),
                visitReason: this.visitReason(),
                fromDate: this.fromDate(),
                toDate: this.toDate(),
                fromTime: this.fromTime(),
                toTime: this.toTime(),
            };
            await this.submit({
                checks: visitChecks(visit),
                confirm: () => this.dialogs.confirm('Do you want plan this Visit for Carpenter?'),
                send: () => this.saveCarpenterPlan(visit),
                failed: (failure) => this.errorPanel.show(failure),
                success: 'Visit has been planned for Carpenter Successfully',
                successButton: 'Ok',
                done: (site) => this.finish(site),
            });
        }
        async saveCarpenterPlan(visit) {
            const plan = { ...visit, siteId: this.finder.siteId(), userId: this.user.PCode() };
            const addressees = await this.announcement.needAddressees();
            await this.planned.create(visitPlanRecord('CARPENTER_VISIT', plan, {
                CARPENTER_ID: Number(visit.carpenter?.CARPENTER_ID),
                CARPENTER_ASSIGNED: visit.carpenter?.CARPENTER_NAME,
                CARPENTER_VISIT_REASON: visit.visitReason,
                HELPER_ASSIGNED: visit.helpers.join(),
            }));
            this.tellIfLate(plan.siteId);
            await this.announcement.announce(addressees, visit);
            return addressees.site;
        }
        async finish(param1) {
            if (this.isFromDispatch())
                await this.openAnew('DispatchdetailviewPage', { param1 });
            else
                await this.openAnew('CarpentervisitplannerPage');
        }
    };
    return CreatecarpentervisitPage = _classThis;
})();
export { CreatecarpentervisitPage };
