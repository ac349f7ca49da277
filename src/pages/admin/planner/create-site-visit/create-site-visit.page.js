import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { DayFieldComponent } from '@components/admin/planner/visit-form/day-field.component';
import { VisitFormPageComponent } from '@components/admin/planner/visit-form/visit-form-page.component';
import { LATE_STAGES, VisitSites } from '@components/admin/planner/visit-form/visit-sites';
import { VisitTimesComponent } from '@components/admin/planner/visit-form/visit-times.component';
import { VISIT_LINES } from '@components/admin/planner/visit-lines';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { visitPlanRecord } from '@services/admin/planner/visit-plan-record';
import { SITE_CHECK_REASONS, VISIT_REASONS } from '@services/admin/planner/visit-reasons';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { lateFilingTeller } from '@services/admin/sites/site-changes';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { withTick } from '@services/values/ticks';
import { CALLERS, checklistOf, siteCheckStep } from './site-visit-rules';
let CreatesitevisitPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-createsitevisit',
            imports: [DayFieldComponent, VisitFormPageComponent, VisitTimesComponent],
            templateUrl: './create-site-visit.page.html',
            styleUrl: './create-site-visit.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CreatesitevisitPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CreatesitevisitPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** The planner passes neither of these two. */
        fromPage = input();
        param1 = input();
        passDateArray = input.required();
        siteVisitPlan = input.required();
        /** 0 lets the user choose. */
        siteId = input.required();
        planned = inject(PlannedVisits);
        sites = inject(Sites);
        user = inject(AdminUser);
        dialogs = inject(Dialogs);
        errorPanel = inject(ErrorPanel);
        submit = olderSubmitter();
        openAnew = screenReplacer();
        tellIfLate = lateFilingTeller();
        isSiteCheck = computed(() => this.fromPage() === 'BookkitchendetailPage');
        isPlanned = false;
        finder = new VisitSites(() => this.selectedReason.set([]));
        /** In the order in which they were ticked. */
        selectedReason = signal([]);
        otherReasonFlag = signal(false);
        otherReason = signal('');
        date = linkedSignal(() => this.passDateArray()[0]?.DATE ?? '');
        fromTime = signal('');
        toTime = signal('');
        /** While the plan is on its way, and once it is stored: the site check confirms that plan's day. */
        isLocked = signal(false);
        lines = [VISIT_LINES.time, VISIT_LINES.address];
        checklist = computed(() => checklistOf(this.isSiteCheck() ? SITE_CHECK_REASONS : VISIT_REASONS, this.finder.site()));
        siteVisits = computed(() => this.date() ? this.siteVisitPlan().filter((visit) => visit.VISIT_DATE_FROM === this.date()) : []);
        ngOnInit() {
            const caller = this.fromPage();
            void this.finder.open(caller ? CALLERS[caller].stage : LATE_STAGES, this.siteId());
        }
        selectReason(name, isTicked) {
            this.selectedReason.update((names) => withTick(names, name, isTicked));
        }
        async showPopup() {
            const reasons = [...this.selectedReason(), ...(this.otherReasonFlag() ? [this.otherReason()] : [])];
            await this.submit({
                checks: this.checks(reasons),
                confirm: async () => this.isPlanned || this.dialogs.confirm('Do you want plan this Visit ?'),
                send: async () => {
                    this.isLocked.set(true);
                    if (!this.isPlanned)
                        await this.saveVisitPlan(reasons);
                    await this.confirmSiteCheck();
                },
                failed: (failure) => {
                    this.isLocked.set(this.isPlanned);
                    return this.errorPanel.show(failure);
                },
                success: 'Visit has been planned for this Site Successfully',
                successButton: 'Ok',
                done: () => this.finish(),
            });
        }
        checks(reasons) {
            const needsNoReason = this.isSiteCheck() && this.checklist().every(({ isDone }) => isDone);
            return [
                [needsNoReason || reasons.length > 0, 'Select atleast one reason of visit..!!'],
                [!!this.date(), 'Visit Date is mandatory'],
                [!!this.fromTime(), 'Select your Start Time..!!'],
                [!!this.toTime(), 'Select your End Time..!!'],
            ];
        }
        async saveVisitPlan(reasons) {
            const plan = {
                ...{ siteId: this.finder.siteId(), userId: this.user.PCode() },
                ...{ fromDate: this.date(), toDate: this.date(), fromTime: this.fromTime(), toTime: this.toTime() },
            };
            await this.planned.create(visitPlanRecord('SITE_VISIT', plan, { SUPERVISOR_VISIT_REASON: reasons.join() }));
            this.isPlanned = true;
            this.tellIfLate(plan.siteId);
        }
        /** A visit to another site of the list confirms nothing for the caller's. */
        async confirmSiteCheck() {
            const site = this.param1();
            if (!site || !this.isSiteCheck() || String(site.SITE_ID) !== this.finder.siteId())
                return;
            await this.sites.update(site, siteCheckStep(site, this.date()), UPDATING_SITES);
        }
        async finish() {
            const [caller, param1] = [this.fromPage(), this.param1()];
            if (caller && param1)
                await this.openAnew(CALLERS[caller].screen, { param1 });
            else
                await this.openAnew('SitevisitplannerPage');
        }
    };
    return CreatesitevisitPage = _classThis;
})();
export { CreatesitevisitPage };
